namespace Wendlow;

/// A market stall on the table: under an awning, products stand on shelves by the first thing that they give.
public sealed class TrailmoorShopView : ShopView
{
    const float AwningHeight = 170, Edge = 32;
    const float AppearAfter = 0.2f, AppearApart = 0.025f, AppearSeconds = 0.2f, ShineApart = 0.2f;

    readonly Shelf _dice = new("Shop/Dice", columns: 2), _lifebuoys = new("Shop/Shields"), _cash = new("Shop/Cash"), _others = new("Shop/Other");
    readonly EconomyAssets _items;
    Routine? _shining;

    public TrailmoorShopView(EconomyAssets items) : base(new Node(), items.CellVisuals)
    {
        _items = items;
        Node2D[] flatShelves = [_lifebuoys, _cash, _others, SupportACreatorShopView];
        var shelves = new Sides(Gaps.L, 0.5f) { Right = flatShelves, Children = [_dice, .. flatShelves] };
        DiceShopItemView = () => new ProductTile(items, Hues.Common, heap: 1);
        LifebuoyShopItemView = CashShopItemView = () => new ProductRow(items);
        CloseButton = new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Edge, -28) };
        LoadingContent = new LoadingCover();
        Children =
        [
            new Table
            {
                Solid = true,
                Children =
                [
                    // The shelves begin behind the awning.
                    new ScrollView
                    {
                        Margins = new(0, Sizes.Balances + AwningHeight - 60, 0, 0),
                        Content = new Column(Gaps.L) { Padding = new(Edge, 96, Edge, Gaps.L), Children = [BannerContainer, shelves] },
                    },
                    new Awning { Anchor = Anchor.FillTop, Height = AwningHeight, Margins = new(Gaps.S, 0), Offset = new(0, -Sizes.Balances) },
                    new Ribbon(Terms.Get("Shop/Title")) { Anchor = Anchor.Top, Height = 104, Offset = new(0, -Sizes.Balances - Gaps.XS), Tone = Hues.Gold },
                    new Image(Picture.Shipped("convenience-store")) { DieCut = true, Solid = false, Anchor = Anchor.TopLeft, Offset = new(Edge, -Gaps.S),
                        Size = new(116) },
                    CloseButton,
                ],
            },
            LoadingContent,
        ];
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.3f, down => Shift = new(0, -down * Canvas.Size.Y), 1, 0, Ease.OutCubic);
        HideClip = new Clip("Hide", 0.25f).Track(0, 0.25f, down => Shift = new(0, -down * Canvas.Size.Y), 0, 1, Ease.InCubic);
    }

    // The cells of the first three shelves. A product that has a cell of its own keeps it.
    public Func<Node>? DiceShopItemView { get; init; }
    public Func<Node>? LifebuoyShopItemView { get; init; }
    public Func<Node>? CashShopItemView { get; init; }

    public Node2D BannerContainer { get; } = new() { Active = false };

    public SupportACreatorShopView SupportACreatorShopView { get; } = new();

    Shelf[] Shelves => [_dice, _lifebuoys, _cash, _others];

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        // A cell that is used again would stay on its old shelf, whatever it shows now.
        ShopItemCells.SetContainer(_others.Cells);
        ShopItemCells.HardClear();
        var products = items.ToLookup(ShelfOf);
        foreach (var (shelf, template) in Shelves.Zip([DiceShopItemView, LifebuoyShopItemView, CashShopItemView, null]))
        {
            ShopItemCells.SetContainer(shelf.Cells);
            ShopItemCells.SetPrefabProvider(product => _items.CellVisuals.GetPrefab(product) ?? template);
            foreach (var product in products[shelf])
                ShopItemCells.GetNewItemView(product)?.Init(economy, economy.GetFactory(product.TypeName));
            shelf.Active = products[shelf].Any();
        }
        RefreshPrices(economy);
        if (Shown)
            Present();
    }

    protected override void Appeared()
    {
        base.Appeared();
        Present();
    }

    protected override void Disappeared()
    {
        base.Disappeared();
        foreach (var cell in ShopItemCells.GetItemViews().OfType<ProductCell>())
            cell.Shine.Stop();
    }

    Shelf ShelfOf(IEconomyItem product) => product is not IProductItem { ReceivedItem: IBundleItem { ChildItems: [var first, ..] } } ? _others
        : first.TypeName == _items.Dice.TypeName ? _dice
        : first.TypeName == _items.ShieldItemConfig.TypeName ? _lifebuoys
        : first.TypeName == _items.Cash.TypeName ? _cash
        : _others;

    void Present()
    {
        var cells = ShopItemCells.GetItemViews().ToArray();
        foreach (var (place, cell) in cells.Index())
            SlabButton.LetGrow(cell, AppearSeconds, AppearAfter + (place + 1) * AppearApart);
        _shining?.Stop();
        _shining = Run(async token =>
        {
            foreach (var cell in cells)
            {
                await Game.Seconds(ShineApart, token, Clock.Real);
                (cell as ProductCell)?.Shine.Play();
            }
        });
    }

    sealed class Shelf : Column
    {
        public Shelf(string term, int columns = 1) : base(Gaps.S)
        {
            Add(new Label { Text = Terms.Get(term), Style = Fonts.Heading.In(SKColors.White, Hues.Ink), Margins = new(Gaps.XS, 0) });
            Cells = Add(new Grid { Columns = columns, Stretches = true, Gap = new(Gaps.M) });
        }

        public Grid Cells { get; }
    }

    sealed class Awning : Node2D
    {
        const float Stripe = 95;

        protected override void Draw(SKCanvas canvas)
        {
            // Odd, so that both ends have the same colour.
            var stripes = (int)(Area.Width / Stripe) | 1;
            var width = Area.Width / stripes;
            for (var i = 0; i < stripes; i++)
            {
                var stripe = SKRect.Create(i * width, 0, width, Area.Height - 10);
                var tone = i % 2 == 0 ? Hues.Title : Hues.Paper;
                canvas.Box(stripe with { Bottom = Area.Height }, width / 2, i % 2 == 0 ? tone.Deep() : Hues.Board);
                canvas.Box(stripe, width / 2, tone);
                canvas.Box(stripe with { Top = Gaps.S, Bottom = width }, 0, tone);
            }
            canvas.Box(SKRect.Create(-Gaps.XS, 0, Area.Width + Gaps.S, Gaps.M), Gaps.M / 2, Hues.Title.Deep());
        }
    }
}
