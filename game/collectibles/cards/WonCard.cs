namespace Wendlow;

/// A card on its way from the pack into the album. It says whether it is new, and how many others have it.
public sealed class WonCard : Node2D
{
    const int MostInRow = 3;
    const float Gap = 26, Heads = 130;

    readonly Label _header = new() { Anchor = Anchor.Top, Pivot = new(0.5f, 0), Offset = new(0, 8) };
    readonly Label _owners = new() { Style = Fonts.Small.In(SKColors.White), Anchor = Anchor.Bottom, Pivot = new(0.5f, 1), Offset = new(0, -6), Alpha = 0 };

    /// Comes before the player gets the card, or it would never be new.
    public WonCard(BackendCollectibleItemConfig type)
    {
        Type = type;
        var isNew = EconomyManager.Instance.Economy.GetItem(type)!.Amount < 1;
        _header.Text = Terms.Get(isNew ? "New card" : "Duplicate");
        _header.Style = Fonts.Label.In(isNew ? Hues.Gold : SKColors.White, Hues.Ink);
        var card = new CollectibleEconomyItemView();
        card.Init(type.Create(1));
        card.Setup(type);
        _owners.Text = card.OwnersText;
        Children = [card, _header, _owners];
    }

    public BackendCollectibleItemConfig Type { get; }

    /// Few cards are larger. Up to three lie in a row, and a shorter row below in its middle.
    public void TakePlace(int index, int count)
    {
        var columns = count == 4 ? 2 : Math.Min(count, MostInRow);
        var (row, rows) = (index / columns, (count + columns - 1) / columns);
        var inRow = Math.Min(columns, count - row * columns);
        var width = columns switch { 1 => 440, 2 => 380, _ => 316 };
        var size = new Vector2(width, width * CollectibleEconomyItemView.Shape);
        (Anchor, Size) = (Anchor.Center, size);
        Offset = new((index % columns - (inRow - 1) / 2f) * (size.X + Gap), ((rows - 1) / 2f - row) * (size.Y + Heads));
    }

    public void Rise(float delay)
    {
        (Shift, Scale, Angle) = (-Offset, new(0.5f), -Offset.X / 10);
        Alpha = 0;
        this.FadeTo(1, 0.05f, delay: delay);
        this.ShiftTo(default, 0.35f, Ease.OutBack, delay);
        this.ScaleTo(1, 0.35f, Ease.OutBack, delay);
        this.TurnTo(0, 0.3f, Ease.OutBack, delay);
        _owners.FadeTo(1, 0.2f, delay: delay + 0.35f);
    }

    /// Below the screen, when the album is nowhere to be seen.
    public void FlyTo(MoveTargetHandle? target, float seconds, float delay)
    {
        var place = target?.TargetScript is { } shown ? new Vector2(shown.WorldPosition.X, shown.WorldPosition.Y) * Canvas.PerWorldUnit : new(0, -Canvas.Size.Y);
        _header.Active = _owners.Active = false;
        this.ShiftTo(place - Box.Center, seconds, Ease.InBack, delay);
        this.ScaleTo(0.2f, seconds, Ease.InBack, delay);
        this.TurnTo(Offset.X / 10, seconds, Ease.InBack, delay);
        this.FadeTo(0, 0.05f, delay: delay + seconds).Then(() =>
        {
            if (target != null)
                new PunchScaleTargetEffect(target, 1.3f).Trigger();
            Destroy();
        });
    }
}
