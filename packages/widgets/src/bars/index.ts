export { WrapperAppBar } from './wrapper_app_bar';
