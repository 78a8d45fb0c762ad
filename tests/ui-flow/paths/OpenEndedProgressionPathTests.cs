/*
 * Checks a path whose current chapter can have its steps completed in any order, and the JSON text
 * that stores it. Open builds a path from a text and collects what it reports in _told, so a test
 * can reopen the last text and see what survived. The chapters are static and shared, as progress
 * is kept in the path and not in the steps.
 */
namespace Tests.UiFlow;

public sealed class OpenEndedProgressionPathTests : IDisposable
{
    /// <summary>
    /// The second step waits for steps 0 and 2; the third is stored by its id instead of its index.
    /// </summary>
    static readonly Chapter First = new() { Steps = [new Errand(), new Errand(0, 2), new NamedErrand("key")] };
    static readonly Book Root = new() { Steps = [First, new Chapter { Steps = [new Errand()] }] };

    readonly GameLoop _loop = new();
    readonly List<string> _told = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Leaves_are_completed_in_any_order_and_all_of_it_is_stored()
    {
        var path = Open("""{"Path":"0"}""");
        Assert.Equal([[], [0, 2], []], First.GetDependencyIndices());
        path.CompleteStep(2);
        Assert.False(path.StepUnlocked(1));
        path.CompleteStep(First.Steps[0]);
        // There is no step 3, so nothing is reported; the three texts come from the two
        // completions and the data.
        path.CompleteStep(3);
        path.SetData(1, new[] { 4, 5 });
        Assert.Equal(3, _told.Count);
        Assert.Equal("""{"Path":"0","OpenEndedPaths":["key","0"],"ExtraDataKeys":[1],"ExtraData":["[4,5]"]}""", _told[^1]);

        path = Open(_told[^1]);
        Assert.True(path.StepUnlocked(1));
        Assert.Equal([4, 5], path.GetData<int[]>(1));
        Assert.False(path.StepsCompleted());
        path.CompleteStep(1);
        path.CompleteStep(2);
        Assert.True(path.StepsCompleted());
        path.ResetStep(First.Steps[2]);
        path = Open(_told[^1]);
        Assert.Equal([true, true, false], Enumerable.Range(0, 3).Select(path.StepCompleted));
    }

    [Fact]
    public void The_next_step_begins_with_nothing_completed_and_refused_moves_are_told_too_but_no_refused_close()
    {
        // Neither 9 nor lost names a step, yet the path opens and step 0 counts as completed.
        var path = Open("""{"Path":"0","OpenEndedPaths":["0","9","lost"],"ExtraDataKeys":[0],"ExtraData":["1"]}""");
        Assert.False(path.Unpack());
        Assert.False(path.Close());
        Assert.True(path.StepCompleted(0));
        Assert.True(path.Increment());
        Assert.False(path.Increment());
        Assert.False(path.HasData(0));
        // Told are the refused Unpack, the Increment that worked and the refused one after it.
        Assert.Equal(3, _told.Count);
        Assert.Equal("""{"Path":"1","OpenEndedPaths":[],"ExtraDataKeys":[],"ExtraData":[]}""", _told[^1]);
    }

    [Fact]
    public void The_text_of_a_plain_path_is_logged_and_followed()
    {
        var log = new List<LogLine>();
        _loop.Logged += log.Add;
        // A bare 1 is no object with a Path in it, so reading it as data fails and it is followed
        // as a plain path.
        Assert.Equal(1, Open("1").CurrentStepIndex());
        Assert.StartsWith("Error parsing OpenEndedProgressionPathData: ", Assert.Single(log).Text);
    }

    OpenEndedProgressionPath Open(string text)
    {
        var path = new OpenEndedProgressionPath(Root, text);
        path.RegisterOnPathUpdatedCallback(_told.Add);
        return path;
    }

    sealed class Book : InheritableProgressionScriptableObject<Chapter>;

    sealed class Chapter : BaseBranchingProgressionStep<Errand>, IOpenEndedProgressionStep;

    class Errand(params int[] after) : IUnlockingProgressionStep
    {
        public int[] UnlockIndices() => after;
    }

    sealed class NamedErrand(string id) : Errand, IIdentifiableProgressionStep
    {
        public string ID => id;
    }
}
