/*
 * Runs the view loaders, and the controllers that own them, inside a stepped GameLoop and checks
 * when a view exists, is shown and is gone. The constructor gathers error lines in _errors and
 * defines "Map" before a test body runs, because the resources loader looks views up by key.
 * Section and Pair are small controllers around a Map. Pair stays open until its End task finishes
 * or the token is cancelled.
 */
namespace Tests.UiFlow;

public sealed class ViewLoaderTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _errors = [];
    readonly FlowStack _stack = new(Game.RunToken);

    public ViewLoaderTests()
    {
        _loop.Logged += line => _errors.AddRange(line.Level == LogLevel.Error ? [line.Text] : []);
        ResourcesViewLoader.Define("Map", () => new Map());
    }

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("Resources")]
    [InlineData("Addressables")]
    public void A_view_that_has_to_be_loaded_is_there_once_it_was_waited_for(string kind)
    {
        var loader = new TypedViewLoader<Map>(new AnyViewLoader(Loader(kind, "Map")));
        Assert.True(loader.PreferAsyncLoad);
        // Asking without waiting gives null while nothing is loaded, and logs the message that
        // _errors[0] is compared with below.
        Assert.Null(loader.GetView());
        _loop.Run(() => loader.GetViewAsync(default));
        var map = loader.GetView()!;
        Assert.True(map.Shown);
        loader.Unload();
        Assert.False(map.Alive);
        // "Atlas" has no definition among the resources, and its addressable reference loads null,
        // so both kinds end in the same "not found" line.
        _loop.Run(() => Loader(kind, "Atlas").GetViewAsync<Map>(default));
        Assert.Equal($"{kind}ViewLoader: GetView<T> should be called with async method instead.", _errors[0]);
        Assert.Equal($"{kind}ViewLoader: Asset not found with key Atlas", _errors[^1]);
    }

    [Fact]
    public void A_scene_that_is_asked_for_without_waiting_is_there_the_next_time()
    {
        Scene.Define("World", () => new Node { Children = [new Map()] });
        var loader = new SceneViewLoader("World");
        // The first call returns null but sets the scene loading, and one step of the loop is
        // enough for the second call to find the map.
        Assert.Null(loader.GetView<Map>());
        _loop.Step();
        Assert.NotNull(loader.GetView<Map>());
    }

    [Theory]
    [InlineData(ViewLoader.ScreensTag, false)]
    [InlineData("Nowhere", true)]
    [InlineData("", true)]
    public void A_view_without_a_parent_is_shown_all_the_same_and_the_log_says_so(string tag, bool missed)
    {
        Assert.True(ViewLoader.Template(() => new Map(), tag).GetView<Map>()!.Shown);
        Assert.Equal(missed ? [$"PrefabViewLoader: Parent not found with tag {tag}"] : [], _errors);
    }

    [Fact]
    public void A_container_fragment_is_made_in_its_host_and_leaves_with_it()
    {
        var host = Scene.Current.Add(new Node2D());
        var section = new Section { ViewLoader = new(() => new Map()) };
        section.SetContainer(host);
        _loop.Run(() => section.Load(_stack, default));
        Assert.NotNull(host.Find<Map>());
        _loop.Run(() => section.Unload(default));
        _loop.Step();
        Assert.Empty(host.Children);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_views_of_one_screen_come_and_go_together(bool fails)
    {
        // Starts inactive, so being active while the screen is open and inactive afterwards is the
        // screen's doing.
        var kept = new DOTweenViewFadeAnimation { Active = false };
        // The loader in the middle finds nothing, and the other two views must still come.
        var screen = new Pair { ViewLoaders = [ViewLoader.Template(() => kept), new FindInSceneWithTagViewLoader("Nowhere"), Loader("Resources", "Map")] };
        var open = _stack.Push(screen);
        var map = screen.Map!;
        Assert.True(kept.Shown && map.Shown);
        if (fails)
            screen.End.SetException(new NotSupportedException());
        else
            screen.Close();
        // A failure has ended the push by now, while after Close it is still pending and needs the
        // loop to run on.
        Assert.Equal(fails, open.IsCompleted);
        _loop.Run(() => open);
        // The template's view is only switched off, but the map is destroyed because its loader
        // has destroyAfterUse set.
        Assert.Equal((true, false, false), (kept.Alive, kept.Active, map.Alive));
        Assert.Null(screen.Map);
    }

    static ViewLoader Loader(string kind, string key) => kind == "Resources"
        ? new ResourcesViewLoader(key, destroyAfterUse: true)
        : new AddressablesViewLoader(key == "Map" ? AssetReference.Template(key, () => new Map()) : new(key, () => Task.FromResult<object?>(null)));

    sealed class Map : View;

    sealed class Section : ContainerFragmentViewController<Map>
    {
        public override void InitView(Map view) { }
    }

    sealed class Pair : ManagedMultiViewController
    {
        public TaskCompletionSource End { get; } = new();
        public Map? Map => View<Map>();

        public override void InitViews() { }
        /// <summary>
        /// WaitAsync lets a cancelled token end the wait although End itself stays open.
        /// </summary>
        public override Task InternalPush(FlowStack stack, CancellationToken token) => End.Task.WaitAsync(token);
    }
}
