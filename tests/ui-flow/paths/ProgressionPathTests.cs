/*
 * Checks the path that marks a place in a tree of steps, written as child indices joined by
 * colons, with an id instead of the index where a step has one. Small records build the trees,
 * among them a loop that goes back to an earlier child after its last. The tests move the path and
 * read its place back, either directly or from the texts sent to _told. The last test walks a path
 * through a flat view that goes from leaf to leaf.
 */
namespace Tests.UiFlow;

public sealed class ProgressionPathTests : IDisposable
{
    sealed record Leaf(string Name) : IProgressionStep;

    sealed record Named(string ID) : IIdentifiableProgressionStep;

    record Branch(string Name, params IProgressionStep[] Steps) : IBranchingProgressionStep
    {
        public IReadOnlyList<IProgressionStep> ChildSteps() => Steps;
    }

    sealed record Loop(int From, params IProgressionStep[] Steps) : Branch("loop", Steps), ILoopingProgressionStep
    {
        public int RepeatFromIndex() => From;
    }

    static readonly Leaf B = new("B");
    static readonly Branch A = new("A", new Leaf("a0"), new Leaf("a1"), new Leaf("a2"));
    static readonly Branch Root = new("Root", A, B);

    readonly GameLoop _loop = new();
    readonly List<string> _told = [];

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The text is kept up to the first part that leads nowhere: 0:7 stops at A, which has three
    /// children, and 0:1:0 stops at a1, which has none.
    /// </summary>
    [Theory]
    [InlineData("1", "1", "B")]
    [InlineData("0:2", "0:2", "a2")]
    [InlineData("0:7", "0", "A")]
    [InlineData("0:1:0", "0:1", "a1")]
    [InlineData("5", "", "Root")]
    [InlineData("-1", "", "Root")]
    [InlineData("", "", "Root")]
    [InlineData("paris", "", "Root")]
    [InlineData(null, "", "Root")]
    public void A_text_is_followed_as_far_as_it_leads(string? text, string kept, string current)
    {
        var path = new ProgressionPath(Root, text);
        Assert.Equal(kept, path.PathAsString());
        Assert.Equal(current, (path.CurrentStep() as Leaf)?.Name ?? (path.CurrentStep() as Branch)?.Name);
    }

    [Fact]
    public void Every_change_is_told_and_every_end_is_refused_silently()
    {
        var path = new ProgressionPath(Root);
        path.RegisterOnPathUpdatedCallback(_told.Add);
        // The same callback registered twice is told twice, hence two entries for the first
        // change; taking it off once leaves one.
        path.RegisterOnPathUpdatedCallback(_told.Add);
        Assert.True(path.Completed());
        Assert.Null(path.GetStepInPath<Branch>());
        Assert.False(path.Increment());
        Assert.True(path.Unpack());
        path.UnregisterOnPathUpdatedCallback(_told.Add);
        Assert.False(path.Decrement());
        Assert.True(path.Unpack());
        Assert.True(path.Move(2));
        Assert.False(path.Increment());
        Assert.False(path.Unpack());
        Assert.True(path.Close());
        // Closing ends at the first level: from 0 there is no way back to the empty path.
        Assert.False(path.Close());
        Assert.True(path.Increment());
        Assert.Equal(["0", "0", "0:0", "0:2", "0", "1"], _told);
        Assert.Equal(B, path.CurrentStep());
    }

    [Fact]
    public void Steps_are_found_by_type_and_by_depth()
    {
        var path = new ProgressionPath(Root, "0:2");
        // The search starts at the root, so Root is found before A, although the path passes
        // through both.
        Assert.Equal(Root, path.GetStepInPath<Branch>());
        Assert.Equal("a2", path.GetStepInPath<Leaf>()?.Name);
        Assert.Equal(2, path.GetIndexOfStep<Leaf>());
        Assert.Equal(-1, path.GetIndexOfStep<Loop>());
        // Depth 0 is the root itself, and a depth below the current step gives -1.
        Assert.Equal([0, 0, 2, -1], Enumerable.Range(0, 4).Select(path.GetIndexOfStep));
        Assert.Equal(1, path.GetIndexOfStep(A.Steps[1]));
        Assert.Equal(A.Steps, path.PossiblePaths());
    }

    [Fact]
    public void Under_a_loop_the_place_goes_on_counting()
    {
        var steps = Enumerable.Range(0, 5).Select(i => new Leaf(i.ToString())).ToArray();
        var path = new ProgressionPath(new Loop(2, steps), "4");
        Assert.Equal(0, path.RepeatsOfStep<Leaf>());
        Assert.False(path.Completed());
        var passed = Enumerable.Range(0, 4).Select(_ => path.Increment() ? $"{path.PathAsString()} is {((Leaf)path.CurrentStep()!).Name}" : "").ToArray();
        // Steps 2 to 4 repeat, so a place from 5 on shows step 2 + (place - 2) % 3: 8 gives step
        // 2, after (8 - 2) / 3 = 2 repeats.
        Assert.Equal(["5 is 2", "6 is 3", "7 is 4", "8 is 2"], passed);
        Assert.True(path.Completed());
        Assert.Equal((2, 2), (path.GetIndexOfStep<Leaf>(), path.RepeatsOfStep<Leaf>()));
        Assert.Equal("", new ProgressionPath(new Loop(2, steps), "8", ignoreLoop: true).PathAsString());
    }

    [Fact]
    public void The_next_change_can_be_awaited()
    {
        var path = new ProgressionPath(Root, "0");
        using var tired = new CancellationTokenSource();
        var cancelled = path.WaitForUpdate(tired.Token);
        var update = path.WaitForUpdate(default);
        // Cancelling has to come before the move, which completes the waits that are still open.
        tired.Cancel();
        path.Increment();
        Assert.True(cancelled.IsCanceled);
        _loop.Run(async () => Assert.Equal("1", await update));
    }

    [Fact]
    public void A_step_with_an_id_is_found_again_when_its_siblings_have_moved()
    {
        var entries = new List<string>();
        var path = new ProgressionPath(new Branch("Root", new Named("paris"), new Named("rome"), B), entries);
        path.RegisterOnPathUpdatedCallback(_told.Add);
        path.Unpack();
        path.Move(2);
        path.Decrement();
        Assert.Equal(["paris", "2", "rome"], _told);
        // The path keeps its place in the very list it was given.
        Assert.Equal(["rome"], entries);
        Assert.Equal(2, new ProgressionPath(new Branch("Root", B, new Named("paris"), new Named("rome")), "rome").CurrentStepIndex());
    }

    [Fact]
    public void A_flat_path_goes_from_leaf_to_leaf_and_stays_at_the_last()
    {
        var path = new ProgressionPath(new Branch("Root", A, B, A), "0:1");
        var flat = new FlatProgressionPath(path);
        string[] Walk(Func<bool> move, int steps) => [.. Enumerable.Range(0, steps).Select(_ => move() ? path.PathAsString() : "refused")];

        Assert.Equal(["0:2", "1", "2:0", "2:1", "2:2", "2:2"], Walk(flat.Increment, 6));
        // Going back from 1 enters A at its first leaf. A move at either end returns true and
        // stays, so no entry reads refused.
        Assert.Equal(["2:1", "2:0", "1", "0:0", "0:0"], Walk(flat.Decrement, 5));

        // Walk reads the variable path, so the new path has to be stored there. With Loop given as
        // the type to stop at, the move goes from loop to loop and not into B.
        path = new(new Branch("Root", new Loop(0, B), new Loop(0, B)), "0");
        Assert.Equal(["1"], Walk(new FlatProgressionPath(path, typeof(Loop)).Increment, 1));
    }
}
