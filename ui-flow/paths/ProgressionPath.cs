namespace Vistrel;

/// A position in a tree of steps: the steps that were entered from the root down, and where the path stands in each. As a text it is these
/// places joined by colons, such as "0:2"; a step that has an id stands there by it, such as "0:rome".
public class ProgressionPath : IProgressionPath
{
    readonly IProgressionStep _root;
    readonly bool _ignoreLoop;
    readonly List<IBranchingProgressionStep> _unpacked = [];
    // The place in each of them. Under a step that loops it keeps growing, so that rounds can be counted.
    readonly List<int> _places = [];
    readonly List<string> _entries;
    Action<string>? _onUpdated;

    /// Follows the text as far as it leads to steps that exist.
    public ProgressionPath(IProgressionStep root, string? path = null, bool ignoreLoop = false) : this(root, [.. path?.Split(':') ?? []], ignoreLoop)
    {
    }

    /// Keeps the list up to date from now on.
    public ProgressionPath(IProgressionStep root, List<string> path, bool ignoreLoop = false)
    {
        _root = root;
        _ignoreLoop = ignoreLoop;
        _entries = path;
        foreach (var entry in path)
        {
            if (CurrentStep() is not IBranchingProgressionStep step)
                break;
            var place = StepNames.PlaceOf(step.ChildSteps(), entry);
            if (ChildAt(step, place) == null)
                break;
            _unpacked.Add(step);
            _places.Add(place);
        }
        path.RemoveRange(_places.Count, path.Count - _places.Count);
    }

    public string PathAsString() => string.Join(':', _entries);

    public void RegisterOnPathUpdatedCallback(Action<string> callback) => _onUpdated += callback;

    public void UnregisterOnPathUpdatedCallback(Action<string> callback) => _onUpdated -= callback;

    public IProgressionStep? CurrentStep() => _unpacked.Count == 0 ? _root : ChildAt(_unpacked[^1], _places[^1]);

    public int CurrentStepIndex() => _places.Count == 0 ? 0 : _places[^1];

    public IReadOnlyList<IProgressionStep> UnpackedSteps() => _unpacked;

    public IReadOnlyList<IProgressionStep> PossiblePaths() => _unpacked.Count == 0 ? [] : _unpacked[^1].ChildSteps();

    public int GetIndexOfStep(int depth) => depth == 0 ? 0 : depth <= _places.Count ? _places[depth - 1] : -1;

    public int GetIndexOfStep(IProgressionStep step) => PossiblePaths().ToList().IndexOf(step);

    public int GetIndexOfStep<TStepType>() => DepthOf<TStepType>() switch
    {
        -1 => -1,
        0 => 0,
        var depth => PlaceIn(_unpacked[depth - 1], _places[depth - 1]),
    };

    public TStepType? GetStepInPath<TStepType>() where TStepType : class =>
        DepthOf<TStepType>() is >= 0 and var depth ? StepAt(depth) as TStepType : null;

    public int RepeatsOfStep<TStepType>()
    {
        for (var depth = 1; depth <= _unpacked.Count; depth++)
            if (StepAt(depth) is TStepType && _unpacked[depth - 1] is ILoopingProgressionStep loop)
                return Math.Max(0, (_places[depth - 1] - loop.RepeatFromIndex()) / (loop.ChildCount() - loop.RepeatFromIndex()));
        return 0;
    }

    public bool Completed() => CurrentStepIndex() >= PossiblePaths().Count;

    public bool Unpack()
    {
        if (CurrentStep() is not IBranchingProgressionStep step)
            return false;
        _unpacked.Add(step);
        _places.Add(0);
        _entries.Add(StepNames.Of(step.ChildSteps(), 0));
        return TellUpdated();
    }

    public bool Close()
    {
        if (_unpacked.Count < 2)
            return false;
        var deepest = _unpacked.Count - 1;
        _unpacked.RemoveAt(deepest);
        _places.RemoveAt(deepest);
        _entries.RemoveAt(deepest);
        return TellUpdated();
    }

    public bool Increment() => Move(1);

    public bool Decrement() => Move(-1);

    /// False, and nothing has changed, where the level ends.
    public bool Move(int amount)
    {
        var place = CurrentStepIndex() + amount;
        if (_unpacked.Count == 0 || ChildAt(_unpacked[^1], place) == null)
            return false;
        _places[^1] = place;
        _entries[^1] = StepNames.Of(PossiblePaths(), place);
        return TellUpdated();
    }

    bool TellUpdated()
    {
        Guard.CallAll(_onUpdated, PathAsString());
        return true;
    }

    int DepthOf<TStepType>()
    {
        // An unopened root is the current step, but no step of the path yet.
        if (_unpacked.Count == 0)
            return -1;
        for (var depth = 0; depth <= _unpacked.Count; depth++)
            if (StepAt(depth) is TStepType)
                return depth;
        return -1;
    }

    IProgressionStep? StepAt(int depth) => depth < _unpacked.Count ? _unpacked[depth] : CurrentStep();

    IProgressionStep? ChildAt(IBranchingProgressionStep step, int place) => step.ChildSteps().ElementAtOrDefault(PlaceIn(step, place));

    int PlaceIn(IBranchingProgressionStep step, int place)
    {
        var count = step.ChildCount();
        if (_ignoreLoop || place < count || step is not ILoopingProgressionStep loop)
            return place;
        var first = loop.RepeatFromIndex();
        return first + (place - first) % (count - first);
    }
}
