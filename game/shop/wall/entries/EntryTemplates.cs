namespace Wendlow;

/// The looks of the entries in sections.
public static class EntryTemplates
{
    const float PriceHeight = 104;

    static readonly TextStyle Amount = Fonts.Title.In(SKColors.White, Hues.Ink);

    /// One reward of the day. What is claimed keeps its place, with a check mark for a price. A reduced one says so while it can be bought.
    public static OfferwallSectionProductItemView Reward(ItemVisualsHandle visuals, SKColor tone, bool counted = true)
    {
        var icon = Icon(counted ? 170 : 210, lift: counted ? 34 : 0);
        var amount = new Label { Style = Amount, Align = Align.Center, Anchor = Anchor.FillBottom, Height = 96, Active = counted };
        var name = NameLabel();
        var price = Price(visuals);
        var check = new Row { Height = PriceHeight, Justify = Align.Center, Children = [new CheckMark { Size = new(84) }] };
        // Its stars stay clear of the amount.
        var pack = new CardPackMarks { Anchor = Anchor.Center, Offset = icon.Offset + new Vector2(0, 20), Size = icon.Size - new Vector2(0, 40) };
        var stage = Stage(tone, icon, amount, pack);
        var (badge, sale) = Badge();
        var discount = new Label();
        var reduced = new Chip(discount) { Tone = Hues.Title, Height = 48, Anchor = Anchor.TopRight, Offset = new(12, 16) };
        return new()
        {
            Grow = 1,
            Width = 0,
            ItemVisualsHandle = visuals,
            Features = [new IconItemViewFeature(icon), new NameByAmount(name), pack, new DiscountTextItemViewFeature(discount, reduced)],
            AmountText = amount,
            SaleText = sale,
            SaleContainer = badge,
            DescribedByBadge = false,
            PriceItemView = price,
            ClaimedStateChanger = new(
                new SetEnabledStateSwitcher(price, true, false),
                new SetEnabledStateSwitcher(check, false, true),
                new SetCanvasGroupAlphaStateSwitcher(stage, 1, 0.45f),
                new SetCanvasGroupAlphaStateSwitcher(badge, 1, 0.45f),
                new SetCanvasGroupAlphaStateSwitcher(reduced, 1, 0)),
            Children = [Ground(onPaper: false, stage, name, price, check), badge, reduced],
        };
    }

    /// One of several products side by side, shown by its goods.
    public static OfferwallSectionProductItemView Product(ItemVisualsHandle visuals, SKColor tone, bool onPaper)
    {
        var goods = new Node2D();
        var (badge, sale) = Badge();
        var name = NameLabel();
        var price = Price(visuals);
        return new()
        {
            Grow = 1,
            Width = 0,
            ItemVisualsHandle = visuals,
            Features = [new TitleItemViewFeature(name)],
            ItemView = new(goods, () => Goods(visuals)),
            SaleText = sale,
            SaleContainer = badge,
            PriceItemView = price,
            Children = [Ground(onPaper, Stage(tone, goods), name, price), badge],
        };
    }

    /// One of the few products of a page: large, with a word about it.
    public static OfferwallSectionProductItemView Poster(ItemVisualsHandle visuals, SKColor tone)
    {
        var goods = new Node2D();
        var shine = new Rays { Anchor = Anchor.Center, Size = new(400), Tone = SKColors.White };
        var name = new Label { Style = Fonts.Label, Align = Align.Center };
        var hint = new Label { Style = Fonts.Small, Align = Align.Center, Wrap = true };
        var price = Price(visuals);
        return new()
        {
            Grow = 1,
            ItemVisualsHandle = visuals,
            Features = [new TitleItemViewFeature(name)],
            ItemView = new(goods, () => Goods(visuals, size: 220)),
            SaleText = hint,
            SaleContainer = hint,
            PriceItemView = price,
            MinHeight = 680,
            Children = [Ground(onPaper: false, Stage(tone, new PosterPicture(shine, goods)), name, hint, price)],
        };
    }

    public static OfferwallSectionProductItemView ProductLine(ItemVisualsHandle visuals, bool onPaper)
    {
        var goods = new Node2D { Size = new(140, 150) };
        var name = new Label { Style = Fonts.Label, Grow = 1 };
        var price = Price(visuals);
        price.Width = 310;
        return new()
        {
            Grow = 1,
            ItemVisualsHandle = visuals,
            Features = [new TitleItemViewFeature(name)],
            ItemView = new(goods, () => ItemTemplates.Reward(visuals)),
            PriceItemView = price,
            Children = [Ground(onPaper, new Row(Gaps.M) { Grow = 1, Children = [goods, name, price] })],
        };
    }

    /// A product without goods, which says by its name what it does.
    public static OfferwallSectionProductItemView Service(ItemVisualsHandle visuals)
    {
        var name = new Label { Style = Fonts.Label, Align = Align.Center, Grow = 1 };
        var price = Price(visuals);
        return new()
        {
            Grow = 1,
            Width = 0,
            ItemVisualsHandle = visuals,
            Features = [new TitleItemViewFeature(name)],
            PriceItemView = price,
            Children = [Ground(onPaper: true, name, price)],
        };
    }

    public static DailyRewardProductItemView Compact(ItemVisualsHandle visuals)
    {
        var cell = new RewardCell { Bare = true };
        var price = Price(visuals);
        return new()
        {
            Size = new(320, 340),
            ItemVisualsHandle = visuals,
            Features = [new IconItemViewFeature(cell.IconImage)],
            AmountText = cell.AmountText,
            PriceItemView = price,
            Children = [Ground(onPaper: false, cell, price)],
        };
    }

    static EconomyItemQuantityView Goods(ItemVisualsHandle visuals, float size = 140)
    {
        var icon = Icon(size, lift: 26);
        var amount = new Label { Style = Amount, Align = Align.Center, Anchor = Anchor.FillBottom, Height = 84 };
        return new() { VisualsHandle = visuals, IconImage = icon, AmountText = amount, Children = [icon, amount] };
    }

    static (Node2D Badge, Label Text) Badge()
    {
        var text = new Label { Style = Fonts.Small.At(28).On(Hues.Title), Align = Align.Center, Wrap = true };
        return (new Hollow { Tone = Hues.Title, Padding = Gaps.XS, Anchor = Anchor.TopRight, Offset = new(10, 14), Width = 124, Children = [text] }, text);
    }

    static Image Icon(float size, float lift) => new() { DieCut = true, Solid = false, Anchor = Anchor.Center, Offset = new(0, lift), Size = new(size) };

    static Label NameLabel() => new() { Style = Fonts.Small.In(Hues.Ink), Align = Align.Center };

    static PriceButtonItemView Price(ItemVisualsHandle visuals) => new(visuals, PriceHeight) { RefillIsGift = false };

    static Hollow Stage(SKColor tone, params Node[] shown) =>
        new() { Tone = tone.Pale(0.62f), Padding = 0, Grow = 1, Children = [new Node2D { Grow = 1, Children = shown }] };

    static Column Ground(bool onPaper, params Node[] parts) => onPaper
        ? new Hollow(Gaps.XS) { Children = parts }
        : new Card(Gaps.XS) { Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M), Children = parts };

    sealed class NameByAmount(Label name) : IItemViewFeature
    {
        public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => name.Text = Terms.OrText(visuals.GetName(newItem.Amount));
    }
}
