/*
 * Builds ready-made nodes for the home screen: the button columns at the board's edges, event and
 * pass buttons, news, backpack, world view and the inspect overlay. Apart from Inspect, the public
 * samples go through Begin first, which creates the assets and starts a journey with them; only
 * then do they fill the static Wallet.Economy and initialise views from it. The nested classes at
 * the end supply event data without a server: Race hands out Standing for a fixed place, and
 * Running answers the questions about period and content for a button.
 */
using LiveOps;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// The columns beside the board, and the small things round the home screen.
static class HudSamples
{
    /// <summary>
    /// Each name serves as the picture, as the key its button is added under, and as the TypeName
    /// of its Running, so the names have to differ. The position in the array sets hue, countdown
    /// and badge.
    /// </summary>
    static readonly string[] Pictures = ["chequered-flag", "trophy", "fire", "luggage", "wrapped-gift", "airplane"];

    public static Node2D Columns() => FullColumns(Begin());

    /// <summary>
    /// Folds what FullColumns has already unfolded, so the pools are filled and in order before the
    /// columns close.
    /// </summary>
    public static Node2D ColumnsFolded()
    {
        var page = FullColumns(Begin());
        page.LeftHUD.Unfold(false);
        page.RightHUD.Unfold(false);
        return page;
    }

    /// The three places of the podium and one below, each with her points.
    public static Node2D EventPlaces()
    {
        Begin();
        var row = new Row(Gaps.L) { Anchor = Anchor.Center };
        foreach (var place in new[] { 1, 2, 3, 12 })
        {
            // The place is part of the type name, so the four races keep separate balances in the
            // one economy. The factory has to be registered before an item of that type is added.
            var race = new Race(place) { TypeName = $"Race{place}" };
            Wallet.Economy.AddFactories([race]);
            // Whole-number division gives 2400, 1200, 800 and 200 points for places 1, 2, 3 and
            // 12.
            Wallet.Economy.AddItem(race.Create(2400 / place));
            var button = row.Add(new GameEventButtonItemView(Icons.EventScore, Hues.Event) { CurrencyItemView = GameEventButtonItemView.Points() });
            // The button takes its feature and content first and the economy second. Running
            // borrows the race's TypeName so that both halves of the tuple speak of the same
            // event.
            button.Init(new FeatureContentTuple(new Running(race.TypeName, DateTime.UtcNow.AddHours(5)), race));
            button.Init(Wallet.Economy);
        }
        return row;
    }

    public static Node2D PassTiers()
    {
        var assets = Begin();
        var row = new Row(Gaps.L) { Anchor = Anchor.Center, Children = [new GameEventButtonFeatureItemView()] };
        // Cash stands for no pass at all.
        foreach (var pass in new[] { assets.Items.Cash, assets.Items.GoldPass, assets.Items.DiamondPass })
        {
            // The items pile up in one economy: by the third button it holds cash, the gold pass
            // and the diamond pass together. The item is added before the button is built, so that
            // Refresh finds it.
            Wallet.Economy.AddItem(pass.Create(1));
            var button = row.Add(new ToolButton());
            button.Add(new RollButtonView(button, assets.Items)).Refresh(null, null);
        }
        return row;
    }

    /// <summary>
    /// Two items show the extremes: one published two hours before now, with a link and rewards,
    /// and one with a fixed timestamp that has neither.
    /// </summary>
    public static Node2D News()
    {
        var assets = Begin();
        var list = new Column(Gaps.M) { Anchor = Anchor.Center, Width = Sizes.Popup };
        list.Add(new NewsItemView(assets.Items.RowVisuals)).Init(new()
        {
            Id = 1,
            PublishedAt = DateTime.UtcNow.AddHours(-2).ToUnixTimestamp(),
            Title = "A present for everybody who has come this far with us",
            Text = "The roads were closed for an hour last night. Here is something to make up for the wait.",
            ClickUrl = "https://example.org",
            Rewards = [new("Dice", 25), new("Cash", 1500)],
        });
        list.Add(new NewsItemView(assets.Items.RowVisuals)).Init(new() { Id = 2, PublishedAt = 1_700_000_000, Title = "Rome", Text = "A new city." });
        return list;
    }

    public static Node2D Backpack()
    {
        var assets = Begin();
        var view = new BackpackView(assets.Items.RowVisuals);
        // Amounts grow with the place, as place * place + 1: 1, 2, 5, 10, 17 and so on, which puts
        // one-digit and two-digit counts side by side.
        view.Init([.. assets.Hud.BackpackItems.ItemsToTrack.Select((type, place) => type.Create(place * place + 1))]);
        return view;
    }

    /// <summary>
    /// An empty list is passed on purpose, to show the view with nothing to track.
    /// </summary>
    public static Node2D EmptyBackpack()
    {
        var view = new BackpackView(Begin().Items.RowVisuals);
        view.Init([]);
        return view;
    }

    public static Node2D WorldOverview()
    {
        var view = new WorldView(Begin().Items.TravelTicket);
        view.CityCompletedView.Init(WendlowManager.Progression, 0, isTraveling: false, WendlowManager.StoredImageCache);
        return view;
    }

    public static Node2D Inspect()
    {
        var overlay = new InspectButtonOverlay();
        // The handler is attached for later clicks, then called once by hand, so the sample opens
        // as it looks after a press.
        overlay.OverlayButton.Clicked += overlay.OnOverlayPressed;
        overlay.OnOverlayPressed();
        var entry = new Node2D { Height = Sizes.Row, Children = [new Card { Children = [new Label { Text = "Chidi", Style = Fonts.Label }] }, overlay] };
        var next = new ClickableItemView(new MarkButton(Mark.On));
        // Clicking the second row switches the inspect button off, as when the player turns to
        // something else.
        next.RegisterCallback(_ => overlay.InspectButton.Active = false);
        return new Column(Gaps.M) { Anchor = Anchor.Center, Width = Sizes.Popup, Children = [entry, next] };
    }

    /// The board's page with six buttons at either edge. Half of them count seconds.
    internal static HomeTabView FullColumns(Assets assets)
    {
        var page = new HomeTabView(assets.Hud.LeftHUDHandle, assets.Hud.RightHUDHandle);
        foreach (var (side, column) in new[] { (HUDSide.Left, page.LeftHUD), (HUDSide.Right, page.RightHUD) })
        {
            foreach (var (place, picture) in Pictures.Index())
            {
                // The button is registered under its side and picture before the pool is asked for
                // it below. The lambda captures this pass's own place and picture, so it still
                // builds the right button if it runs later. Only places 0 and 1 get the event hue.
                assets.Hud.AddButton(side, picture, () => new GameEventButtonItemView(Picture.Shipped(picture), place < 2 ? Hues.Event : Hues.Paper));
                // Even places end within the hour, after 0.1, 0.4 and 0.7 hours, or 6, 24 and 42
                // minutes. Odd places end after 47, 141 and 235 hours, so short and long
                // countdowns alternate down the column.
                var running = new Running(picture, DateTime.UtcNow.AddHours(place % 2 == 0 ? 0.1 + place * 0.15 : place * 47));
                // One Running acts as both feature and content. A null view would throw on the
                // next line, since the exclamation mark only quiets the compiler.
                var button = column.Pool.GetNewItemView(new(running, running))!;
                button.Button.Badge.SetNotification(place * 3);
            }
            // Ordering comes after the loop, once the six buttons are in the pool.
            column.PutInOrder();
            column.IsOverBoard = true;
            column.Unfold(true);
        }
        return page;
    }

    /// <summary>
    /// Returns the same Assets instance the journey was given, so callers and journey work on
    /// shared objects.
    /// </summary>
    static Assets Begin()
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        return assets;
    }

    sealed class Standing(int place) : GameEvent
    {
        public override bool IsJoined() => true;
        public override Task<int> GetLocalPlayerPlacement() => Task.FromResult(place);
    }

    /// Its points are a plain balance, which needs no service.
    sealed class Race(int place) : EventContent, IPVPEventContent
    {
        /// <summary>
        /// Names the transactor for currency balances, which is why a plain AddItem can give the
        /// race its points.
        /// </summary>
        public override Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);
        public GameEvent GetGameEvent(long timestamp) => new Standing(place);
        public GameEvent GetGameEvent(IFeature? feature) => new Standing(place);
        public bool CanGiveCurrency(GameEvent? gameEvent) => true;
    }

    /// <summary>
    /// A period that starts at whatever moment is asked about, stays active until strictly before
    /// its end, and has no next start. It is enabled and unlocked whatever the state of the game.
    /// </summary>
    sealed class Running(string name, DateTime end) : IFeature, IPeriodConfig, IFeatureContent
    {
        public string TypeName => name;
        public string ContentId => name;
        public bool IsEnabled => true;
        public bool IsUnlocked => true;
        public bool GetConditionsEvaluation() => true;
        public bool IsActive(DateTime time) => time < end;
        public DateTime StartTime(DateTime referenceTime) => referenceTime;
        public DateTime EndTime(DateTime referenceTime) => end;
        public DateTime? GetNextStartTime(DateTime currentTime) => null;
    }
}
