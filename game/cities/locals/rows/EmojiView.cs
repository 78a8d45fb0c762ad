namespace Wendlow;

/// A face or a gesture with which a local shows how she feels.
public sealed class EmojiView : View
{
    public EmojiView(string picture)
    {
        Anchor = Anchor.Center;
        Add(new Image(Picture.Shipped(picture)) { Solid = false });
    }
}
