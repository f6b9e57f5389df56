/*
 * Starts the page with one controller, which keeps trying to join while the page is already shown,
 * and feeds it the files dropped anywhere on the window.
 */
import { createRoot } from 'react-dom/client';
import { ClientController } from './client_controller';
import { ClientPage } from './client_page';

const controller = new ClientController();
void controller.join();

/**
 * Unless dragover is prevented, the browser permits no drop; unless drop is, it may open the file
 * itself.
 */
const drag = (isOver: boolean) => (event: DragEvent) => {
  event.preventDefault();
  controller.isDragging = isOver;
};
window.addEventListener('dragover', drag(true));
window.addEventListener('dragleave', drag(false));
window.addEventListener('drop', (event) => {
  drag(false)(event);
  void controller.sendFiles(event.dataTransfer?.files ?? []);
});

createRoot(document.querySelector('#client')!).render(<ClientPage controller={controller} />);
