import { observer } from 'mobx-react-lite';
import { appJump } from '../../actions/app_jump_manager';
import type { ItemWorkModel } from '../../models/item_work_model';
import { CollectCount, CompanyLine } from '../cards/company_line';

type CardFootProps = { model: ItemWorkModel; className: string };

/** Whose an entry is, which a tap opens, and how often it was collected. */
export const CardFoot = observer(({ model: { company, collectCount }, className }: CardFootProps) => (
  <CompanyLine
    name={company.name}
    logoUrl={company.logoUrl}
    onTap={() => appJump(company.appJumpModel)}
    className={className}
  >
    <CollectCount count={collectCount} />
  </CompanyLine>
));
