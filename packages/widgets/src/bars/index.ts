export { NavBar } from './nav_bar';
export { WrapperAppBar } from './wrapper_app_bar';
