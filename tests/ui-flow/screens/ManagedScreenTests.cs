/*
 * Checks the life of a managed screen: how its view is loaded, bound, shown, hidden and given
 * back, also when a step fails or is cancelled. The small controllers at the end count or record
 * what the base classes ask of them, and their views log each show and hide. Tests push them on a
 * stack, step the loop so that pending work can finish, and then compare those records with the
 * state of the stack, the scene and the log.
 */
namespace Tests.UiFlow;

public sealed class ManagedScreenTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<LogLine> _log = [];
    readonly FlowStack _stack = new(Game.RunToken);

    public ManagedScreenTests() => _loop.Logged += _log.Add;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_screen_keeps_its_view_for_the_next_time()
    {
        var popup = new Popup();
        for (var time = 0; time < 3; time++)
        {
            var open = _stack.Push(popup);
            Assert.True(popup.Last!.Shown);
            popup.Last.CloseButton.Press();
            _loop.Step();
            Assert.True(open.IsCompleted);
            Assert.False(popup.Last.Shown);
            Assert.True(popup.IsClosing);
        }
        // Three openings share one view, and each binding was undone by a teardown, so the count
        // is back at zero.
        Assert.Equal(1, popup.Made);
        Assert.Equal(0, popup.Bound);
    }

    [Theory]
    [InlineData("InitView")]
    [InlineData("Show")]
    [InlineData("InternalPush")]
    [InlineData("Hide")]
    public void A_screen_that_fails_leaves_nothing_over_the_one_below(string where)
    {
        var below = new Popup();
        var broken = new Popup { FailsIn = where };
        _stack.Push(below).Forget();
        var open = _stack.Push(broken);
        // The other three failures happen while the screen opens; a failing hide comes up only
        // once it is closed.
        if (where == "Hide")
            broken.Last!.CloseButton.Press();
        _loop.Step();
        // The failure does not reach whoever awaits the push: the task completes normally and the
        // exception appears once in the log.
        Assert.True(open.IsCompletedSuccessfully);
        Assert.IsType<NotSupportedException>(Assert.Single(_log, line => line.Level == LogLevel.Error).Exception);
        Assert.False(broken.Last!.Shown);
        // This tap reaches the lower button only if nothing of the broken screen is left in front
        // of it.
        new Player(_loop).Tap(below.Last!.CloseButton);
        Assert.Null(_stack.CurrentViewController);
    }

    [Fact]
    public void Opened_again_from_a_screen_above_the_newer_push_has_the_view_and_the_older_one_ends()
    {
        var profile = new Popup();
        var team = new Popup();
        var first = _stack.Push(profile);
        var second = _stack.Push(team);
        var third = _stack.Push(profile);
        Assert.True(profile.Last!.Shown);
        Assert.False(profile.IsClosing);
        // Two pushes bound the shared view, and the older one has already been torn down: 2 - 1 =
        // 1.
        Assert.Equal(1, profile.Bound);
        // The older push ends in this step, and its ending must not hide the view that now belongs
        // to the newer one.
        _loop.Step();
        Assert.True(first.IsCompleted);
        Assert.True(profile.Last.Shown);

        profile.Last.CloseButton.Press();
        _loop.Step();
        Assert.True(third.IsCompleted);
        Assert.False(profile.Last.Shown);
        Assert.False(second.IsCompleted);
        Assert.Equal(0, profile.Bound);
    }

    [Fact]
    public void Closed_while_it_waits_for_something_a_screen_ends_like_any_other()
    {
        // The condition never comes true, so only the token can end the wait. Close has to cancel
        // it without the cancellation reaching the await below.
        var popup = new Popup { Waits = token => Game.Until(() => false, token) };
        _loop.Run(async () =>
        {
            var open = popup.Push(_stack, default);
            popup.Close();
            await open;
        });
        Assert.False(popup.Last!.Shown);
        Assert.Equal(["show", "hide"], popup.Last.Said);
    }

    [Fact]
    public void A_screen_whose_level_is_cancelled_is_told_to_hide_and_vanishes()
    {
        var popup = new Popup();
        _stack.Push(new Popup()).Forget();
        _stack.Push(popup).Forget();
        // Going home cancels the upper level from outside. The view must still get its hide call,
        // not just disappear.
        _stack.GoHome();
        _loop.Step();
        Assert.False(popup.Last!.Shown);
        Assert.Equal(["show", "hide"], popup.Last.Said);
    }

    [Fact]
    public void Without_a_view_a_screen_still_does_what_it_does_but_a_question_fails()
    {
        // No view loader is set, so the view passed on is null. An ordinary screen runs
        // regardless, but one that owes a result throws.
        var unseen = new Unseen();
        _loop.Run(() => _stack.Push(unseen));
        Assert.True(unseen.Played);
        Assert.Empty(_log);
        Assert.Throws<InvalidOperationException>(() => _loop.Run(() => _stack.Push(new Question())));
    }

    [Fact]
    public void A_question_gives_its_answer_after_its_view_has_gone()
    {
        var question = new Question { ViewLoader = ViewLoader.Template(() => new PopupView(), destroyAfterUse: true) };
        _loop.Run(async () => Assert.Equal(7, await _stack.Push(question)));
        Assert.Null(Scene.First<PopupView>());
    }

    [Fact]
    public void A_scene_is_opened_for_its_view_and_closed_after_it()
    {
        Scene.Define("Beach", () => new Node { Children = [new PopupView()] });
        // Run twice, to show that the scene can be opened again after it was unloaded.
        var question = new Question { ViewLoader = new SceneViewLoader("Beach", unloadAfterUse: true, setAsActiveScene: true) };
        for (var time = 0; time < 2; time++)
        {
            _loop.Run(() => _stack.Push(question));
            Assert.False(Scene.IsOpen("Beach"));
        }
    }

    [Fact]
    public void A_loader_by_tag_looks_again_when_its_view_is_hidden()
    {
        var first = new PopupView { Tag = "Map" };
        var second = new PopupView { Tag = "Map" };
        Scene.Current.Add(second);
        var loader = new FindInSceneWithTagViewLoader("Map");
        Assert.Same(second, loader.GetView<PopupView>());
        // Inserted at index 0, this view comes before the other in the scene, yet the loader keeps
        // the one it found while that is shown. Hiding it makes the loader search again.
        Scene.Current.Add(first, 0);
        Assert.Same(second, loader.GetView<PopupView>());
        second.Active = false;
        Assert.Same(first, loader.GetView<PopupView>());
        Assert.Null(new FindInSceneWithTagViewLoader("Nowhere").GetView<PopupView>());
        // The one log line comes from the tag that no view carries.
        Assert.Single(_log);
    }

    sealed class PopupView : View
    {
        public Button CloseButton { get; } = new();
        public List<string> Said { get; } = [];
        public bool FailsToShow { get; init; }
        public bool FailsToHide { get; init; }

        public PopupView() => Children = [CloseButton];

        /// <summary>
        /// The base call is evaluated before Do runs, so a failing show has already started to show
        /// the view when it reports the failure.
        /// </summary>
        public override Task Show(CancellationToken token) => Do("show", FailsToShow, base.Show(token));
        /// <summary>
        /// A failing hide skips the base call, so the view stays up unless the controller takes it
        /// away itself.
        /// </summary>
        public override Task Hide(CancellationToken token) => Do("hide", FailsToHide, FailsToHide ? Task.CompletedTask : base.Hide(token));

        Task Do(string what, bool fails, Task task)
        {
            Said.Add(what);
            return fails ? Task.FromException(new NotSupportedException()) : task;
        }
    }

    sealed class Popup : ManagedViewController<PopupView>
    {
        /// <summary>
        /// The factory runs when a view is needed, after the object initializer, so it sees the
        /// FailsIn value set there.
        /// </summary>
        public Popup() => ViewLoader = ViewLoader.Template(() =>
        {
            Made++;
            return Last = new() { FailsToShow = FailsIn == "Show", FailsToHide = FailsIn == "Hide" };
        });

        public string FailsIn { get; init; } = "";
        public Func<CancellationToken, Task>? Waits { get; init; }
        public PopupView? Last { get; private set; }
        public int Made { get; private set; }
        /// <summary>
        /// Bindings minus teardowns: 1 while one push holds the view, 0 when none does.
        /// </summary>
        public int Bound { get; private set; }

        public override void InitView(PopupView view)
        {
            // Counted before the failure, so a failed binding counts as well.
            Bound++;
            if (FailsIn == "InitView")
                throw new NotSupportedException();
        }

        protected override void TeardownView(PopupView view) => Bound--;

        /// <summary>
        /// Throws directly instead of returning a failed task. Otherwise it waits on Waits if that
        /// is set, or else runs the close button's action.
        /// </summary>
        public override Task InternalPush(FlowStack stack, PopupView view, CancellationToken token) =>
            FailsIn == "InternalPush" ? throw new NotSupportedException()
            : Waits?.Invoke(token) ?? RunActions(actions => actions.Add("Close", view.CloseButton.OnClickAsync, Close));
    }

    sealed class Unseen : ManagedViewController<PopupView>
    {
        public bool Played { get; private set; }
        public override void InitView(PopupView view) => Assert.Null(view);
        public override Task InternalPush(FlowStack stack, PopupView view, CancellationToken token) => Task.FromResult(Played = true);
    }

    /// <summary>
    /// Answers 7 at once, without waiting for input.
    /// </summary>
    sealed class Question : ManagedResultViewController<int, PopupView>
    {
        public override void InitView(PopupView view) { }
        protected override Task<int> InternalPush(FlowStack stack, PopupView view, CancellationToken token) => Task.FromResult(7);
    }
}
