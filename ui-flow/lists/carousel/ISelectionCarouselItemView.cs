namespace Vistrel;

public interface ISelectionCarouselItemView
{
    /// What grows fainter towards the sides.
    Node2D GetCanvasGroup();
}
