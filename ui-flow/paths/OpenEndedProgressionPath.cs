/*
 * Walks a tree of steps through an inner `ProgressionPath`, and keeps beside it which leaves of an
 * open-ended step are completed and what data they carry. The constructors take up stored
 * completions; a move that arrives at an open-ended step begins its leaves afresh, and closing a
 * level drops them. Changes to leaves, data or position end in `UpdateData`, which writes the
 * whole record anew for the listeners.
 */
using Newtonsoft.Json;

namespace Vistrel;

/// A path whose current step may have leaves that are completed in any order. Its listeners get all of it as one JSON record.
public class OpenEndedProgressionPath : IOpenEndedProgressionPath
{
    /// <summary>
    /// Nothing here listens to this inner path, so a move has to call `UpdateData` itself.
    /// </summary>
    readonly ProgressionPath _linearPath;
    /// <summary>
    /// Places in `_leafSteps`, each once, in the order of completion. `_stepStates` holds the same
    /// facts by place, so the two must change together.
    /// </summary>
    readonly List<int> _completed = [];
    readonly OrderedDictionary<int, string> _extraData = [];
    List<IProgressionStep> _leafSteps = [];
    /// <summary>
    /// Null while no step has given leaves. `_leafSteps` is empty then, so `IsLeaf` must be asked
    /// before this is indexed.
    /// </summary>
    bool[]? _stepStates;
    Action<string>? _onUpdated;

    /// Takes the stored record. The text of a plain path will do, too, but is logged as no record.
    public OpenEndedProgressionPath(IProgressionStep root, string path, bool ignoreLoop = false)
    {
        var data = Read(path);
        _linearPath = new(root, data.Path, ignoreLoop);
        ResumeLeaves(data.OpenEndedPaths ?? []);
        // Has to follow `ResumeLeaves`, which clears the extra data. `Zip` passes over a key or
        // text without a partner.
        foreach (var (index, text) in (data.ExtraDataKeys ?? []).Zip(data.ExtraData ?? []))
            _extraData[index] = text;
    }

    /// <summary>
    /// The inner path keeps `path` itself, cuts off what leads nowhere and goes on changing it with
    /// each move.
    /// </summary>
    public OpenEndedProgressionPath(IProgressionStep root, List<string> path, IEnumerable<string> openEndedPaths, bool ignoreLoop = false)
    {
        _linearPath = new(root, path, ignoreLoop);
        ResumeLeaves(openEndedPaths);
    }

    /// <summary>
    /// False without leaves to speak of (null), but true for an open-ended step that has no
    /// children, as nothing in its empty array is false.
    /// </summary>
    public bool StepsCompleted() => _stepStates?.Contains(false) == false;

    public bool StepCompleted(IProgressionStep step) => StepCompleted(_leafSteps.IndexOf(step));

    public bool StepCompleted(int index) => IsLeaf(index) && _stepStates![index];

    /// <summary>
    /// Waiting for places 0 and 2 means that both must be completed; a place that is no leaf keeps
    /// the step locked, and an empty list unlocks it.
    /// </summary>
    public bool StepUnlocked(IProgressionStep step) => step is not IUnlockingProgressionStep locked || locked.UnlockIndices().All(StepCompleted);

    public bool StepUnlocked(int index) => IsLeaf(index) && StepUnlocked(_leafSteps[index]);

    public void CompleteStep(IProgressionStep step) => CompleteStep(_leafSteps.IndexOf(step));

    public void CompleteStep(int index)
    {
        if (MarkCompleted(index))
            UpdateData();
    }

    public void ResetStep(IProgressionStep step) => ResetStep(_leafSteps.IndexOf(step));

    /// <summary>
    /// The leaf's extra data stays. Listeners are told even if it was not completed.
    /// </summary>
    public void ResetStep(int index)
    {
        if (!IsLeaf(index))
            return;
        _stepStates![index] = false;
        _completed.Remove(index);
        UpdateData();
    }

    public bool HasData(int stepIndex) => _extraData.ContainsKey(stepIndex);

    /// Ask `HasData` first.
    public T GetData<T>(int stepIndex) => Json.Read<T>(_extraData[stepIndex]);

    /// <summary>
    /// Kept as JSON text, so later changes to `data` itself do not show. It lasts until
    /// `BeginLeaves` clears it.
    /// </summary>
    public void SetData<T>(int stepIndex, T data)
    {
        _extraData[stepIndex] = Json.Write(data);
        UpdateData();
    }

    /// The position alone, not the record.
    public string PathAsString() => _linearPath.PathAsString();

    public void RegisterOnPathUpdatedCallback(Action<string> callback) => _onUpdated += callback;

    public void UnregisterOnPathUpdatedCallback(Action<string> callback) => _onUpdated -= callback;

    public int GetIndexOfStep<TStepType>() => _linearPath.GetIndexOfStep<TStepType>();

    public int GetIndexOfStep(int depth) => _linearPath.GetIndexOfStep(depth);

    public int GetIndexOfStep(IProgressionStep step) => _linearPath.GetIndexOfStep(step);

    public int RepeatsOfStep<TStepType>() => _linearPath.RepeatsOfStep<TStepType>();

    public TStepType? GetStepInPath<TStepType>() where TStepType : class => _linearPath.GetStepInPath<TStepType>();

    public IProgressionStep? CurrentStep() => _linearPath.CurrentStep();

    public int CurrentStepIndex() => _linearPath.CurrentStepIndex();

    public IReadOnlyList<IProgressionStep> UnpackedSteps() => _linearPath.UnpackedSteps();

    public IReadOnlyList<IProgressionStep> PossiblePaths() => _linearPath.PossiblePaths();

    public bool Completed() => _linearPath.Completed();

    /// An open-ended step is not entered: its leaves are completed from outside.
    public bool Unpack() => AfterMove(CurrentStep() is not IOpenEndedProgressionStep && _linearPath.Unpack());

    public bool Increment() => AfterMove(_linearPath.Increment());

    public bool Decrement() => AfterMove(_linearPath.Decrement());

    public bool Close()
    {
        if (!_linearPath.Close())
            return false;
        BeginLeaves(null);
        UpdateData();
        return true;
    }

    static OpenEndedProgressionPathData Read(string text)
    {
        try
        {
            return Json.Read<OpenEndedProgressionPathData>(text);
        }
        catch (JsonException e)
        {
            Log.Error("Error parsing OpenEndedProgressionPathData: " + e.Message);
            return new() { Path = text };
        }
    }

    bool IsLeaf(int index) => index >= 0 && index < _leafSteps.Count;

    /// <summary>
    /// True for a leaf that was completed before, too: it is not listed twice, but `CompleteStep`
    /// tells the listeners again.
    /// </summary>
    bool MarkCompleted(int index)
    {
        if (!IsLeaf(index))
            return false;
        if (!_stepStates![index])
            _completed.Add(index);
        _stepStates[index] = true;
        return true;
    }

    void BeginLeaves(IBranchingProgressionStep? step)
    {
        _leafSteps = [.. step?.ChildSteps() ?? []];
        _stepStates = step == null ? null : new bool[_leafSteps.Count];
        _completed.Clear();
        _extraData.Clear();
    }

    /// <summary>
    /// Marks leaves without telling anyone, and accepts any branching step, where `AfterMove` wants
    /// an open-ended one.
    /// </summary>
    void ResumeLeaves(IEnumerable<string> completed)
    {
        BeginLeaves(CurrentStep() as IBranchingProgressionStep);
        foreach (var name in completed)
            MarkCompleted(StepNames.PlaceOf(_leafSteps, name));
    }

    bool AfterMove(bool moved)
    {
        // On a plain step, which has no leaves, those of the last open-ended one stay as they were.
        if (moved && CurrentStep() is IOpenEndedProgressionStep step)
            BeginLeaves(step);
        // Runs after a move that led nowhere as well, unlike in `Close`.
        UpdateData();
        return moved;
    }

    /// <summary>
    /// Completing place 2 and then 0, both without ids, stores "2", "0".
    /// </summary>
    void UpdateData() => Guard.CallAll(_onUpdated, Json.Write(new OpenEndedProgressionPathData
    {
        Path = PathAsString(),
        OpenEndedPaths = [.. _completed.Select(index => StepNames.Of(_leafSteps, index))],
        ExtraDataKeys = [.. _extraData.Keys],
        ExtraData = [.. _extraData.Values],
    }));
}
