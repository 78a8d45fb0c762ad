/*
 * Covers the life of nodes and scenes: the order of the hooks, routines and repeats that end with
 * their node, children that come or go during a walk, failures, reopened scenes and catalogue
 * entries that need each other. Two small nodes at the end do most of the work: one writes each
 * hook to a shared list, the other runs an action when it appears. Adding and hiding call hooks at
 * once, while starts, updates and the hooks of a destroyed node wait for a step of the loop.
 */
namespace Tests.Nodes;

public sealed class NodeTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _said = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Hooks_come_from_parent_to_child_and_back_the_other_way()
    {
        var parent = new Teller(_said, "parent") { Children = [new Teller(_said, "child")] };
        Scene.Current.Add(parent);
        Assert.Equal(["parent awake", "parent appeared", "child awake", "child appeared"], _said);
        _said.Clear();
        _loop.Step();
        Assert.Equal(["parent start", "child start", "parent update", "child update"], _said);
        _said.Clear();
        parent.Active = false;
        parent.Active = true;
        // Start does not come a second time for nodes that were only hidden and shown again.
        _loop.Step();
        Assert.Equal(["child disappeared", "parent disappeared", "parent appeared", "child appeared", "parent update", "child update"], _said);
        _said.Clear();
        // Destroying marks the whole branch as dead at once, but its hooks run in the next step.
        // Updates are filtered out, as the test leaves open whether that step still brings any.
        parent.Destroy();
        Assert.False(parent.Children[0].Alive);
        Assert.Empty(_said);
        _loop.Step();
        Assert.Equal(["child disappeared", "parent disappeared", "child destroyed", "parent destroyed"], _said.Where(s => !s.EndsWith("update")));
    }

    [Fact]
    public void A_routine_steps_at_once_and_writes_nothing_after_its_node_is_hidden()
    {
        var node = Scene.Current.Add(new Node());
        var stranger = new TaskCompletionSource();
        // The body runs up to its first wait inside the call. Hiding the node cancels the token,
        // so the wait is left by an exception and the second line is not written, even though the
        // task it waited for completes afterwards.
        var routine = node.Run(async token =>
        {
            _said.Add("first step");
            await stranger.Task.WaitAsync(token);
            _said.Add("late write");
        });
        Assert.Equal(["first step"], _said);
        node.Active = false;
        stranger.SetResult();
        _loop.Step();
        Assert.Equal(["first step"], _said);
        Assert.False(routine.Running);
        // On a node that is already hidden, a routine that would wait for ever is over at once.
        Assert.False(node.Run(token => Game.Until(() => false, token)).Running);
    }

    [Fact]
    public void Something_that_repeats_stops_with_its_node()
    {
        var node = Scene.Current.Add(new Node());
        var ticks = 0;
        // 2.6 seconds hold five whole halves; the same time with the node hidden must add none.
        node.Every(0.5f, () => ticks++);
        _loop.Run(() => Game.Seconds(2.6f));
        node.Active = false;
        _loop.Run(() => Game.Seconds(2.6f));
        Assert.Equal(5, ticks);
    }

    [Fact]
    public void A_child_that_comes_while_its_parent_appears_is_told_once()
    {
        var parent = new Node();
        var last = new Teller(_said, "last");
        // The new child goes in at index 0 during the parent's walk through its children and
        // pushes the others back. A walk by bare index would come to a child twice.
        parent.Add(new Changer(() => parent.Add(new Teller(_said, "new"), 0)));
        parent.Add(last);
        Scene.Current.Add(parent);
        Assert.True(last.Shown);
        Assert.Equal(1, _said.Count(s => s == "new appeared"));
        Assert.Equal(1, _said.Count(s => s == "last appeared"));
    }

    [Fact]
    public void A_child_that_goes_while_its_parent_appears_leaves_no_other_out()
    {
        var (gone, last) = (new Node(), new Node());
        // Here the list shrinks during the walk: the last child slips one place forward and could
        // be passed over.
        Scene.Current.Add(new Node { Children = [gone, new Changer(() => gone.Remove()), last] });
        Assert.True(last.Shown);
    }

    [Fact]
    public void A_node_that_fails_does_not_stop_its_neighbours()
    {
        Scene.Current.Add(new Changer(() => throw new InvalidOperationException()));
        Scene.Current.Add(new Teller(_said, "next"));
        _loop.Step();
        Assert.Contains("next update", _said);
    }

    [Fact]
    public void A_scene_that_is_asked_for_while_it_closes_opens_anew()
    {
        Scene.Define("Board", () => new Node { Tag = "board" });
        _loop.Run(async () =>
        {
            var first = await Scene.Open("Board");
            var board = Scene.Tagged("board");
            // The closing is not awaited. The scene counts as closed from this moment, and opening
            // it now must build a new root instead of handing back the one that is going.
            first.Close().Forget();
            Assert.False(Scene.IsOpen("Board"));
            await Scene.Open("Board");
            Assert.True(Scene.IsOpen("Board"));
            Assert.NotSame(board, Scene.Tagged("board"));
            Assert.False(board.IsAlive());
        });
    }

    [Fact]
    public void Entries_of_a_catalogue_may_refer_to_each_other()
    {
        var pages = new Pages(new Catalogue());
        // Setting up First asks for Second, whose setup asks for First again. This comes to an end
        // only if an entry is known before its setup runs.
        Assert.Same(pages.Second, pages.First.Next);
        Assert.Same(pages.First, pages.Second.Next);
        Assert.Throws<InvalidOperationException>(() => pages.Assets.Add("First", new Page()));
    }

    sealed class Page
    {
        public Page? Next { get; set; }
    }

    sealed class Pages(Catalogue assets)
    {
        public Catalogue Assets => assets;
        public Page First => assets.Get<Page>(it => it.Next = Second);
        public Page Second => assets.Get<Page>(it => it.Next = First);
    }

    /// <summary>
    /// Changes the tree, or throws, in the middle of its parent's appearing.
    /// </summary>
    sealed class Changer(Action change) : Node
    {
        protected override void Appeared() => change();
    }

    sealed class Teller(List<string> said, string name) : Node
    {
        protected override void Awake() => said.Add(name + " awake");
        protected override void Appeared() => said.Add(name + " appeared");
        protected override void Start() => said.Add(name + " start");
        protected override void Update() => said.Add(name + " update");
        protected override void Disappeared() => said.Add(name + " disappeared");
        protected override void Destroyed() => said.Add(name + " destroyed");
    }
}
