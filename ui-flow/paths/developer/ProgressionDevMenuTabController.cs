/*
 * Mirrors a progression path as rows of the developer menu. `Init` builds the rows once per path,
 * and later changes of the path only mark them anew. `Branch` and `Mark` both walk the steps in
 * child order, so a row finds its step by place alone. Buttons and clicks on leaves act on the
 * path, and the marks follow when it calls `OnPathUpdated`.
 */
using LayoutType = Vistrel.DevMenuLayoutItem.LayoutType;

namespace Vistrel;

/// A path as a tree in which its way is marked, and buttons that move it.
public sealed class ProgressionDevMenuTabController : DevMenuTabController
{
    readonly List<DevMenuItem> _devMenuItems = [];
    readonly DevMenuLabelItem _pathLine;
    IProgressionPath? _progressionPath;
    ProgressionPathDevMenuLayoutItem? _tree;

    public ProgressionDevMenuTabController()
    {
        Name = "Progression";
        _pathLine = new(() => _progressionPath?.PathAsString() ?? "");
    }

    IOpenEndedProgressionPath? OpenEndedPath => _progressionPath as IOpenEndedProgressionPath;

    /// As long as nothing is unpacked, the path stands on its root.
    IBranchingProgressionStep? Root => (_progressionPath?.UnpackedSteps().FirstOrDefault() ?? _progressionPath?.CurrentStep()) as IBranchingProgressionStep;

    /// <summary>
    /// Leaves the old path before taking the new one, or changes of both would reach this tab. With
    /// null there is no tree, and the buttons do nothing.
    /// </summary>
    public void Init(IProgressionPath? progressionPath)
    {
        _progressionPath?.UnregisterOnPathUpdatedCallback(OnPathUpdated);
        _progressionPath = progressionPath;
        _tree = Root is { } root ? Branch(root, "") : null;
        // New rows start unmarked and new leaves locked, so they get their state here instead of
        // at the first change.
        MarkTree();
        progressionPath?.RegisterOnPathUpdatedCallback(OnPathUpdated);

        // `CreateContent` hands out this same list, so it is refilled in place.
        _devMenuItems.Clear();
        _devMenuItems.Add(new DevMenuHeaderItem("Progression"));
        _devMenuItems.Add(new DevMenuLayoutItem(
            LayoutType.Horizontal,
            new DevMenuButtonItem(() => _progressionPath?.Decrement(), "-"),
            new DevMenuButtonItem(() => _progressionPath?.Increment(), "+"),
            new DevMenuButtonItem(() => _progressionPath?.Unpack(), "Unpack"),
            new DevMenuButtonItem(() => _progressionPath?.Close(), "Close")));
        _devMenuItems.Add(_pathLine);
        if (_tree != null)
            _devMenuItems.Add(_tree);
    }

    public override List<DevMenuItem> CreateContent() => _devMenuItems;

    public override Dictionary<string, Func<Node>> GetPrefabs() => new()
    {
        [nameof(ProgressionPathDevMenuLayoutItem) + LayoutType.Foldout] = () => new ProgressionPathDevMenuLayoutItemView(),
        [nameof(ProgressionPathDevMenuItem)] = () => new ProgressionPathDevMenuItemView(),
    };

    /// <summary>
    /// A branch at place 2 is titled "2: " and its step's text; the root and leaves get no number.
    /// Leaves take clicks only under an open-ended step.
    /// </summary>
    ProgressionPathDevMenuLayoutItem Branch(IBranchingProgressionStep step, string prefix) => new(LayoutType.Foldout, null, prefix + step, false,
    [
        .. step.ChildSteps().Select(DevMenuItem (child, place) => child is IBranchingProgressionStep branch
            ? Branch(branch, $"{place}: ")
            : new ProgressionPathDevMenuItem(step is IOpenEndedProgressionStep ? () => Toggle(child) : null, $"{child}", false)),
    ]);

    void Toggle(IProgressionStep leaf)
    {
        if (OpenEndedPath?.StepCompleted(leaf) == true)
            OpenEndedPath.ResetStep(leaf);
        else
            OpenEndedPath?.CompleteStep(leaf);
    }

    void OnPathUpdated(string stored)
    {
        _pathLine.SetDirty(true);
        _tree?.SetDirty(true);
        MarkTree();
        TabData?.Refresh();
    }

    void MarkTree()
    {
        if (Root is { } root && _tree != null)
            Mark(root, _tree, depth: 1, isOnPath: true);
    }

    /// <summary>
    /// `depth` 1 means the root's children. With index 1 at depth 1 and 0 at depth 2, child 1 and
    /// its child 0 are marked; child 0 of another branch shares that place, but `isOnPath` is false
    /// there.
    /// </summary>
    void Mark(IBranchingProgressionStep step, DevMenuLayoutItem group, int depth, bool isOnPath)
    {
        var current = _progressionPath!.GetIndexOfStep(depth);
        foreach (var (place, (child, item)) in step.ChildSteps().Zip(group.Items).Index())
        {
            var leadsOn = isOnPath && place == current;
            if (item is IProgressionPathDevMenuItem line)
            {
                // Completed children of an open-ended step can be marked side by side; elsewhere
                // the path's index picks at most one.
                line.CurrentPath = isOnPath && step is IOpenEndedProgressionStep && OpenEndedPath != null ? OpenEndedPath.StepCompleted(child) : leadsOn;
                var unlocked = child is not IUnlockingProgressionStep || OpenEndedPath?.StepUnlocked(child) == true;
                if (unlocked != line.IsUnlocked)
                    item.SetDirty(true);
                line.SetUnlocked(unlocked);
            }
            if (item is ProgressionPathDevMenuLayoutItem inner && child is IBranchingProgressionStep branch)
                Mark(branch, inner, depth + 1, leadsOn);
        }
    }
}
