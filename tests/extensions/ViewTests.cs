namespace Tests.Extensions;

public sealed class ViewTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;

    public ViewTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    sealed class Panel : DOTweenViewSlideAnimation;

    sealed class Page : DOTweenViewFadeAnimation;

    sealed class Gift : DOTweenViewPopupAnimation
    {
        public Gift() => Popup = new("Gift");
    }

    sealed class Prize(Task paid) : ManagedViewController<Gift>
    {
        public override void InitView(Gift view) { }

        public override Task InternalPush(FlowStack stack, Gift view, CancellationToken token) => RunActions(_ => { });

        protected override async Task Hide(CancellationToken token)
        {
            await base.Hide(token);
            await paid;
        }
    }

    [Theory]
    [InlineData(DOTweenViewSlideAnimation.Direction.Left, 540, 960)]
    [InlineData(DOTweenViewSlideAnimation.Direction.Up, 540, 960)]
    [InlineData(DOTweenViewSlideAnimation.Direction.Right, 1600, 900)]
    public void A_panel_leaves_the_whole_window(DOTweenViewSlideAnimation.Direction from, int width, int height)
    {
        _loop.Resize(new(width, height));
        var panel = Scene.Current.Add(new Panel { FromDirection = from, Active = false });
        panel.Show(default);
        _player.Wait(0.5f);
        Assert.Equal(Vector2.Zero, panel.Shift);
        var hidden = panel.Hide(default);
        _player.Wait(0.2f);
        Assert.True(panel.Shown && !hidden.IsCompleted);
        _player.Wait(0.2f);
        Assert.True(hidden.IsCompleted && !panel.Active);
        var corners = panel.Corners();
        var low = Canvas.ToScreen(corners[0]);
        var high = Canvas.ToScreen(corners[2]);
        Assert.True(high.X <= 0.5f || low.X >= width - 0.5f || low.Y >= height - 0.5f);
    }

    [Fact]
    public void A_view_that_is_opened_again_while_it_leaves_stays()
    {
        foreach (View view in (View[])[new Panel(), new Page(), new Gift()])
        {
            Scene.Current.Add(view);
            view.Show(default);
            var hidden = view.Hide(default);
            _player.Wait(0.1f);
            var switches = 0;
            view.ShownSwitched += () => switches++;
            view.Show(default);
            Assert.True(hidden.IsCompleted);
            _player.Wait(1);
            Assert.Equal((0, true, 1, Vector2.Zero), (switches, view.Shown, view.Alpha, view.Shift));
        }
    }

    [Fact]
    public void A_popup_takes_taps_while_it_grows_and_is_waited_for_while_it_shrinks()
    {
        var gift = Scene.Current.Add(new Gift { Active = false });
        Assert.True(gift.Show(default).IsCompleted);
        Assert.Equal(gift.HiddenValue, gift.ContentTransform.Scale);
        _player.Wait(0.5f);
        var hidden = gift.Hide(new CancellationToken(true));
        _player.Wait(0.25f);
        Assert.False(hidden.IsCompleted);
        _player.Wait(0.1f);
        Assert.Equal((true, false, 0), (hidden.IsCompletedSuccessfully, gift.Active, gift.Cover!.Alpha));
    }

    [Fact]
    public void A_clip_that_is_faded_to_begins_where_the_view_stands()
    {
        var view = Scene.Current.Add(new AnimationView { Shift = new(100, 0) });
        var over = view.CrossFadeAnimationClip(new Clip("Rise", 1).Track(0, 1, y => view.Shift = new(0, y), 0, 50, Ease.Linear), 0.5f);
        Assert.Equal(new(100, 0), view.Shift);
        _player.Wait(0.25f);
        Assert.InRange(view.Shift.X, 40, 60);
        _loop.Run(() => over);
        Assert.Equal(new(0, 50), view.Shift);
    }

    [Fact]
    public void The_background_of_automatic_popups_stands_below_the_topmost_and_goes_with_the_last()
    {
        var host = Scene.Current.Add(new PopupView());
        var background = host.Find<Cover>()!;
        var page = host.Pages.Add(new Node2D());
        var top = host.Content.Add(new Node2D());
        _player.Wait(0.3f);
        Assert.Equal((top.Index - 1, 1, true), (background.Index, background.Alpha, background.Touchable));
        top.DestroyNow();
        Assert.Equal(0, background.Index);
        page.DestroyNow();
        Assert.False(background.Touchable);
    }

    [Fact]
    public void It_is_clear_again_as_soon_as_the_last_popup_has_gone_though_its_screen_still_pays()
    {
        var host = Scene.Current.Add(new PopupView());
        var paying = new TaskCompletionSource();
        var screen = new Prize(paying.Task) { Host = host, ViewLoader = ViewLoader.Template(() => new Gift()) };
        var open = new FlowStack(Game.RunToken).Push(screen);
        _player.Wait(0.5f);
        Assert.Equal(1, host.Find<Cover>()!.Alpha);
        screen.Close();
        _player.Wait(1);
        Assert.Equal((0, false), (host.Find<Cover>()!.Alpha, open.IsCompleted));
        paying.SetResult();
        _loop.Run(() => open);
        Assert.Single(host.Content.Children);
    }

    [Fact]
    public void Popups_side_by_side_have_dots_only_while_there_are_several()
    {
        var host = Scene.Current.Add(new PopupView());
        host.Pages.Add(new Node2D());
        var second = host.Pages.Add(new Node2D());
        host.ShowCarousel(true);
        _player.Wait(0.3f);
        var carousel = host.Find<Carousel>()!;
        _player.Drag(Vector2.Zero, new(-60, 0), frames: 30);
        _player.Wait(0.5f);
        _player.Tap(carousel.Pagination.FindAll<Button>().Last());
        _player.Wait(0.5f);
        Assert.Equal(1, carousel.Pager.Page);
        second.DestroyNow();
        _player.Wait(0.3f);
        Assert.Equal((0, 0), (carousel.Pager.Page, carousel.Pagination.Alpha));
    }

    [Fact]
    public void A_group_that_fades_out_cannot_be_touched_and_the_newest_fade_wins()
    {
        var group = Scene.Current.Add(new Node2D());
        group.DOFadeCanvasGroupEnabled(false, 0.3f);
        Assert.Equal((1, false, false), (group.Alpha, group.Interactive, group.Touchable));
        _player.Wait(0.1f);
        group.SetCanvasGroupEnabled(true);
        _player.Wait(1);
        Assert.Equal((1, true, true), (group.Alpha, group.Interactive, group.Touchable));
    }

    [Fact]
    public void The_loading_sign_ends_as_it_was_told_last()
    {
        var icon = Scene.Current.Add(new LoadingIcon());
        icon.SetLoading(true);
        _player.Wait(0.1f);
        icon.SetLoading(false);
        icon.SetLoading(true);
        _player.Wait(0.5f);
        Assert.Equal((true, Vector2.One), (icon.Find<Image>()!.Shown, ((Node2D)icon.Children[0]).Scale));
        icon.SetLoading(false);
        _player.Wait(0.5f);
        Assert.False(icon.Find<Image>()!.Shown);
    }
}
