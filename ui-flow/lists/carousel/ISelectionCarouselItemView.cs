namespace Vistrel;

/// One of the things in a carousel.
public interface ISelectionCarouselItemView
{
    /// What grows fainter towards the sides.
    Node2D GetCanvasGroup();
}
