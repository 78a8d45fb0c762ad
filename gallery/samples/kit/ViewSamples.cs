namespace Gallery.Samples;

/// Views that come and go. Most were closed and opened again at once, and must be there.
static class ViewSamples
{
    public static Node2D Menu() => Reopened(new MenuView());

    public static Node2D Popup() => Reopened(new GiftView());

    public static Node2D Fading() => Reopened(new DOTweenViewFadeAnimation { Children = [new Table(), new Ribbon("Travel pass") { Anchor = Anchor.Center }] });

    public static Node2D Collapsing()
    {
        var cover = new Cover();
        var upper = new Ribbon("Mia") { Anchor = Anchor.Center, Offset = new(0, 90), Tone = Hues.Info };
        var lower = new Ribbon("Tom") { Anchor = Anchor.Center, Offset = new(0, -90) };
        return Reopened(new DOTweenViewCollapseAnimation
        {
            Children = [cover, upper, lower],
            BackgroundCanvasGroup = cover,
            ContentTransform = upper,
            ContentTransform2 = lower,
        });
    }

    public static Node2D PopupsSideBySide()
    {
        var host = new PopupView();
        foreach (var title in new[] { "Daily gift", "Race", "Offer" })
            host.Pages.Add(new Popup(title) { Children = [new PushButton("Look")] }).Cover.Active = false;
        host.ShowCarousel(true);
        return host;
    }

    public static Node2D TabsWithLockedPlace()
    {
        static EmptyTabController Page(string title, Picture icon) => new() { TitleTerm = title, Icon = icon };
        var bar = new TabBar();
        bar.Init([Page("Album", Icons.Gift), Page("City", Icons.Knowledge), Page("Board", Icons.Dice), Page("Settings", Icons.Team), null], defaultTab: 2);
        bar.NotificationForTab(0).SetNotification(3);
        bar.GetTabButton(3).SetEnabled(false);
        return new Node2D { Children = [bar] };
    }

    public static Node2D Dialog()
    {
        var view = new ConfirmView();
        view.Init("Fly on?", "Rome will be waiting for you.", "Fly!", "Stay", showCancelButton: true, showCloseButton: true, asset: null);
        return Reopened(view);
    }

    static Node2D Reopened(View view)
    {
        view.Active = false;
        return new Stage(view);
    }

    sealed class Stage(View view) : Node2D
    {
        protected override void Awake()
        {
            Add(new PushButton("Open and close", Hues.Info) { Anchor = Anchor.Bottom, Offset = new(0, Gaps.L), Width = Sizes.ButtonWidth }).Clicked += () =>
                (view.Active ? view.Hide(default) : view.Show(default)).Forget();
            Add(view);
            Run(async token =>
            {
                await view.Show(token);
                await Game.Seconds(0.1f, token);
                view.Hide(token).Forget();
                await Game.Seconds(0.1f, token);
                await view.Show(token);
            });
        }
    }

    sealed class GiftView : DOTweenViewPopupAnimation
    {
        public GiftView()
        {
            Popup = new("For you") { Children = [new Image(Icons.Gift) { DieCut = true, Size = new(320) }, new PushButton("Claim")] };
            Popup.Close.Clicked += () => Hide(default).Forget();
        }
    }

    sealed class MenuView : DOTweenViewSlideAnimation
    {
        public MenuView()
        {
            var cover = new Cover();
            var names = new[] { "News", "Friends", "Settings", "Community", "Log out" };
            FromDirection = Direction.Left;
            CanvasGroup = cover;
            Fade = true;
            ContentTransform = new Card(Gaps.M)
            {
                Anchor = Anchor.FillLeft,
                Offset = new(Gaps.L, 0),
                Width = 620,
                Margins = new(Gaps.L),
                Solid = true,
                Children = [.. names.Select(name => new PushButton(name, Hues.Paper))]
            };
            Children = [cover, ContentTransform];
            cover.Tapped += () => Hide(default).Forget();
        }
    }
}
