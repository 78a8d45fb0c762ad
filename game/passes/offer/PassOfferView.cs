/*
 * Builds the popup that offers two passes as cards, with three price cells of which the player's
 * state decides the visible ones. The constructor creates cards, cells and the state changer;
 * PassOfferViewController then calls AlreadyHasGold and the Set methods to fill in what depends on
 * the player and the season. Init pairs the cells with the products, and RefreshPrices updates
 * them later. The controller also takes its click targets from ProductViews and InfoButtons.
 */
namespace Wendlow;

/// The gold and the diamond pass side by side, with what each brings over the season. Who has gold pays only for the step to diamond.
public sealed class PassOfferView : PopupShopView
{
    const int ShortFrom = 10_000;

    readonly Image _headerImage = new(Icons.TravelPass) { DieCut = true, Solid = false, Size = new(120) };
    readonly PassCard _gold = new(PassTierType.Tier1);
    readonly PassCard _diamond = new(PassTierType.Tier2);
    readonly BoolStateChanger _stateChanger;

    public PassOfferView(EconomyAssets items) : base(new Node(), items.CellVisuals)
    {
        GoldItemView = PriceCell(items.RowVisuals);
        DiamondItemView = PriceCell(items.RowVisuals);
        GoldToDiamondItemView = PriceCell(items.RowVisuals);
        var yours = new Row(Gaps.S) { Height = Sizes.Button, Justify = Align.Center };
        yours.AddAll(new CheckMark(), new Label { Text = Terms.Get("Pass/Yours"), Style = Fonts.Heading });
        _gold.AddAll(GoldItemView, yours);
        _diamond.AddAll(DiamondItemView, GoldToDiamondItemView);
        // The gold cap is worked out here from the dice config and has no setter, while the
        // diamond one arrives through SetDiceCapAmount.
        _gold.Cap.Text = PassDice.StockText(PassDice.Limit(items.Dice, PassTierType.Tier1));
        // Each pair holds the enabled state without gold, then with it. Once gold is owned, both
        // full prices go off, and the "yours" row and the step to diamond come on, so each card
        // shows one of its two children.
        _stateChanger = new(
            new SetEnabledStateSwitcher(GoldItemView, true, false),
            new SetEnabledStateSwitcher(DiamondItemView, true, false),
            new SetEnabledStateSwitcher(yours, false, true),
            new SetEnabledStateSwitcher(GoldToDiamondItemView, false, true));

        var promise = new Label { Text = Terms.Get("Pass/OfferHint"), Style = Fonts.Body, Wrap = true, Grow = 1 };
        var room = new Label { Text = Terms.Get("Pass/DiceRoom"), Style = Fonts.Small, Align = Align.Center };
        Popup = new(Terms.Get("Pass/OfferTitle"))
        {
            Ribbon = { Tone = Hues.Event },
            Children =
            [
                new Row(Gaps.M) { Children = [_headerImage, promise] },
                new Row(Gaps.M) { Children = [_gold, _diamond] },
                new Column { Children = [room, new PassMaxDiceProgressBar(items.Dice)] },
            ],
        };
        LoadingContent = Add(new LoadingCover());
    }

    public IReadOnlyList<Button> InfoButtons => [_gold.Info, _diamond.Info];
    public ShopItemView GoldItemView { get; }
    public ShopItemView DiamondItemView { get; }
    public ShopItemView GoldToDiamondItemView { get; }

    /// In the order of their products.
    public IReadOnlyList<ShopItemView> ProductViews => [GoldItemView, DiamondItemView, GoldToDiamondItemView];

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        // Pairs by position, so the items must come as gold, diamond, then gold to diamond. Zip
        // stops at the shorter side: with two items the third cell is left without one.
        foreach (var (cell, item) in ProductViews.Zip(items))
        {
            cell.Init(item);
            cell.Init(economy, economy.GetFactory(item.TypeName));
        }
    }

    public override void RefreshPrices(Economy economy)
    {
        foreach (var cell in ProductViews)
            cell.RefreshPrice(economy);
    }

    public void SetHeader(Picture? headerSprite) => _headerImage.Picture = headerSprite;

    /// <summary>
    /// Sets the titles and the season line as well, so the cards have no heading until this has
    /// run.
    /// </summary>
    public void SetCashAmount(int goldTierAmount, int diamondTierAmount)
    {
        _gold.Cash.Text = Total("PassOfferText3", goldTierAmount);
        _diamond.Cash.Text = Total("PassOfferText3", diamondTierAmount);
        _gold.ShowTitle("Gold Travel Pass");
        _diamond.ShowTitle("Diamond Travel Pass");
    }

    public void SetDiceAmount(int goldTierAmount, int diamondTierAmount)
    {
        _gold.Dice.Text = Total("PassOfferText4", goldTierAmount);
        _diamond.Dice.Text = Total("PassOfferText4", diamondTierAmount);
    }

    public void SetDiceCapAmount(int cap) => _diamond.Cap.Text = PassDice.StockText(cap);

    public void AlreadyHasGold(bool hasGold) => _stateChanger.SetState(hasGold);

    /// <summary>
    /// The term carries the mark [x], which the formatted amount replaces; a term without it is
    /// shown unchanged, with no amount.
    /// </summary>
    static string Total(string term, int amount) => Terms.Get(term).Replace("[x]", amount.GetPrettyNumber(formatThousands: true, ShortFrom));

    static ShopItemView PriceCell(ItemVisualsHandle visuals)
    {
        // One button serves as both price display and purchase button, so the controller's wait on
        // PurchaseButton is a wait for a click on the price.
        var price = new PriceButtonItemView(visuals, Sizes.Button);
        return new() { PriceItemView = price, PurchaseButton = price.Button, Children = [price] };
    }

    /// <summary>
    /// One card of the offer, coloured and illustrated by its track. The labels Dice, Cash and Cap
    /// are created by their initialisers before the constructor body places them in lines, so the
    /// outer view only has to set their text.
    /// </summary>
    sealed class PassCard : Hollow
    {
        readonly Label _title = new() { Style = Fonts.Heading.At(42), Align = Align.Center };
        readonly Label _season = new() { Style = Fonts.Small, Align = Align.Center };

        public PassCard(PassTierType track)
        {
            Tone = track.Ground;
            Grow = 1;
            Width = 0;
            Padding = Gaps.M;
            var rays = new Rays { Anchor = Anchor.Center, Size = new(250), Tone = SKColors.White };
            var emblem = new Image(track.Icon) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(170) };
            Children =
            [
                new Node2D { Height = 190, Children = [rays, emblem, Info] },
                new Column { Children = [_title, _season] },
                Line(Icons.Dice, Dice), Line(Icons.Cash, Cash), Line(Icons.TravelPass, Cap),
            ];
        }

        public MarkButton Info { get; } = new(Mark.Help) { Anchor = Anchor.TopRight, Offset = new(Gaps.XS) };
        public Label Dice { get; } = Fact();
        public Label Cash { get; } = Fact();
        public Label Cap { get; } = Fact();

        public void ShowTitle(string term)
        {
            _title.Text = Terms.Get(term);
            // The season number is read from the user data at this moment; a later change needs
            // another call.
            _season.Text = Terms.Format("PassSeason", WendlowUserDataManager.PassId);
        }

        static Label Fact() => new() { Style = Fonts.Body, Grow = 1 };

        static Row Line(Picture icon, Label text) => new(Gaps.S) { Children = [new Image(icon) { DieCut = true, Solid = false, Size = new(56) }, text] };
    }
}
