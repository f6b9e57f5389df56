export { CompanyListView } from './company_list_view';
export { ConstructionDynamicImgShowWidget } from './construction_dynamic_img_show_widget';
export { ConstructionDynamicItemWidget } from './construction_dynamic_item_widget';
export { SelectionCaseShowWidget } from './selection_case_show_widget';
