namespace Wendlow;

/// A set of cards in a list: its picture in a frame of its colour, its name, how many cards are found, and what all of them are worth.
public abstract class PackCellView : CollectionEconomyItemView
{
    readonly Bar _bar = new() { Height = 32, Grow = 1 };

    /// `rewards` has the pictures of what a full set pays.
    protected PackCellView(ItemVisualsHandle? rewards)
    {
        AmountText = new();
        SetProgress = new ImageFillSetProgress(share => _bar.Value = share);
        Button = ScaleOnInput.ButtonFor(this, 0.97f);
        var frame = new RoundedImage();
        ColoredBackgrounds = [frame];
        Window.Add(CollectableImage);
        var picture = new Node2D { Size = new(280, 216), Children = [frame, Window] };
        var prizes = new Row(Gaps.XS);
        RewardsViewPool = new(prizes, () => Reward(rewards));
        ClaimedStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(prizes, 1, 0.35f));
        Lines = new(Gaps.XS) { Grow = 1, Children = [CollectableCategoryText, ProgressLine(Icons.CityCards, _bar, AmountText)] };
        Card = new() { Children = [new Row(Gaps.M) { Align = Align.Center, Children = [picture, Lines, prizes] }] };
        Children = [Button, Card, NotificationItem];
    }

    public Label CollectableCategoryText { get; } =
        new() { Style = Fonts.Heading, Wrap = true, MaxLines = 2, AutoSize = (Fonts.Body.Size, Fonts.Heading.Size) };

    public LoadingBackgroundImage CollectableImage { get; } = new() { Fit = Fit.Cover, Solid = false };
    public IReadOnlyList<Image> ColoredBackgrounds { get; }
    public NotificationItem NotificationItem { get; } = new() { Anchor = Anchor.TopRight, Pivot = new(0.7f, 0.6f) };
    public EconomyItemQuantityViewPool RewardsViewPool { get; }

    protected Card Card { get; }
    protected RoundedImage Window { get; } = new() { Margins = 8, Solid = false, CornerRadius = Radii.Cell - 8 };
    protected Column Lines { get; }

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        if (itemFactory is BackendCollectiblePackItemConfig pack
            && (VisualsHandle == null ? pack.GetItemVisualConfig(null) : VisualsHandle.GetVisualConfig(pack)) is CollectibleItemVisualConfig look)
            Show(pack, look);
    }

    public void SetNotification(string text, bool show) => NotificationItem.SetNotification(text, show);

    protected static Row ProgressLine(Picture icon, Bar bar, Label count)
    {
        count.Style = Fonts.Label;
        count.Width = 104;
        count.Align = Align.End;
        return new(Gaps.S) { Children = [new Image(icon) { DieCut = true, Solid = false, Size = new(46) }, bar, count] };
    }

    protected virtual void Show(BackendCollectiblePackItemConfig pack, CollectibleItemVisualConfig look)
    {
        CollectableCategoryText.Text = look.GetName(0);
        RewardsViewPool.Init(pack.GetRewards(), initDirectly: true);
        foreach (var ground in ColoredBackgrounds)
            ground.Tint = look.Color.WithAlpha(ground.Tint.Alpha);
        CollectableImage.Active = true;
        CollectableImage.Show(look);
    }

    static EconomyItemQuantityView Reward(ItemVisualsHandle? place)
    {
        var cell = new RewardCell { Size = new(120, 150), Rarity = Hues.Gold };
        return new() { VisualsHandle = place, IconImage = cell.IconImage, AmountText = cell.AmountText, Children = [cell] };
    }
}
