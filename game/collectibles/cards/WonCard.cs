namespace Wendlow;

/// A card on its way from the pack into the album, with the share of players who have it.
public sealed class WonCard : Winning
{
    const int MostInRow = 3;
    const float Gap = 26, Heads = 130;

    readonly Label _owners = new() { Style = Fonts.Small.In(SKColors.White), Anchor = Anchor.Bottom, Pivot = new(0.5f, 1), Offset = new(0, -6), Alpha = 0 };

    public WonCard(BackendCollectibleItemConfig type, bool isNew) : base(isNew ? "New card" : "Duplicate", isNew)
    {
        var card = new CollectibleEconomyItemView { Touchable = false };
        card.Init(type.Create(1));
        card.Setup(type);
        _owners.Text = card.OwnersText;
        Children = [card, Header, _owners];
    }

    /// Few cards are larger. Up to three lie in a row, and a shorter row below in its middle.
    public void TakePlace(int index, int count)
    {
        var columns = count == 4 ? 2 : Math.Min(count, MostInRow);
        var row = index / columns;
        var rows = (count + columns - 1) / columns;
        var inRow = Math.Min(columns, count - row * columns);
        var width = columns switch { 1 => 440, 2 => 380, _ => 316 };
        var size = new Vector2(width, width * CollectibleEconomyItemView.Shape);
        Anchor = Anchor.Center;
        Size = size;
        Offset = new((index % columns - (inRow - 1) / 2f) * (size.X + Gap), ((rows - 1) / 2f - row) * (size.Y + Heads));
    }

    public void Rise(float delay)
    {
        Shift = -Offset;
        Scale = new(0.5f);
        Angle = -Offset.X / 10;
        Alpha = 0;
        this.FadeTo(1, 0.05f, delay: delay);
        this.ShiftTo(default, 0.35f, Ease.OutBack, delay);
        this.ScaleTo(1, 0.35f, Ease.OutBack, delay);
        this.TurnTo(0, 0.3f, Ease.OutBack, delay);
        _owners.FadeTo(1, 0.2f, delay: delay + 0.35f);
    }

    public override void FlyTo(MoveTargetHandle? target, float seconds, float delay = 0)
    {
        _owners.Active = false;
        base.FlyTo(target, seconds, delay);
    }
}
