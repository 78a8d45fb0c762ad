namespace Wendlow;

/// A reward that lies under some cells of the grid: a shadow until all of it is found.
public sealed class HiddenTileItemView : EconomyItemView
{
    readonly BoolStateChanger _foundStateChanger;

    public HiddenTileItemView()
    {
        var icon = new Image { Solid = false, Margins = Gaps.XS };
        IconImage = icon;
        Anchor = Anchor.BottomLeft;
        Pivot = new(0.5f);
        Children = [icon];
        _foundStateChanger = new(new SetColorStateSwitcher(() => icon.Tint, tint => icon.Tint = tint, Hues.Night.Fade(0.6f), SKColors.White));
    }

    public void Init(HiddenItem item, Vector2 tileSize)
    {
        Offset = tileSize * new Vector2(item.X + item.Width / 2f, item.Y + item.Height / 2f);
        Size = tileSize * new Vector2(item.Width, item.Height);
        _foundStateChanger.SetState(item.Found, force: true);
    }

    public void SetFound(bool found) => _foundStateChanger.SetStateAnimated(found, this);
}
