namespace Wendlow;

/// Brings the picture of a card or a set into a view.
public static class CollectiblePictures
{
    /// What ships with the game is there at once.
    public static void Show(this LoadingBackgroundImage image, CollectibleItemVisualConfig look)
    {
        image.Fallback = Picture.ShippedAt(look.ImageURL);
        image.Init(look.ImageCache, look.ImageURL);
    }
}
