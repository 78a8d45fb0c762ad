using static Wendlow.GameEventListItemView;

namespace Wendlow;

/// The wrapped reward of a place: purple for the first, blue for the second, green for all others.
public sealed class GiftView : View
{
    readonly Image _topImage = Half(), _bottomImage = Half();

    public GiftView()
    {
        Size = new(88);
        Children = [_bottomImage, _topImage, Button];
    }

    public Button Button { get; } = new() { Anchor = Anchor.Fill };

    public void SetColor(Placement placement)
    {
        var color = placement switch { Placement.First => "purple", Placement.Second => "blue", _ => "green" };
        _topImage.Picture = Picture.Shipped($"art:gift-lid-{color}");
        _bottomImage.Picture = Picture.Shipped($"art:gift-box-{color}");
        Active = true;
    }

    static Image Half() => new() { Anchor = Anchor.Fill, Fit = Fit.Inside, Solid = false };
}
