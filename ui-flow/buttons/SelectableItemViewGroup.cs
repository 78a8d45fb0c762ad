using System.Runtime.CompilerServices;

namespace Vistrel;

/// Buttons of which one is chosen: tabs, prizes to pick from. A tap on a `VistrelButtonSelectable` chooses it, if it is `ChosenByTap`.
public sealed class SelectableItemViewGroup : Node
{
    readonly List<(Button Button, Action Choose)> _taps = [];
    Button[] _selectables = [];

    /// Raised also when the chosen one is chosen again.
    public event Action<Button>? OnSelectedChanged;

    /// Chosen whenever the group appears.
    public Button? DefaultSelectable { get; set; }

    public IReadOnlyList<Button> Selectables { get => _selectables; init => SetSelectables(value); }

    public Button? SelectedView { get; private set; }

    public void SetSelectables(IEnumerable<Button> selectables)
    {
        foreach (var (button, choose) in _taps)
            button.Clicked -= choose;
        _taps.Clear();
        _selectables = [.. selectables];
        foreach (var button in _selectables.OfType<VistrelButtonSelectable>().Where(it => it.ChosenByTap))
        {
            _taps.Add((button, () => SetSelected(button)));
            button.Clicked += _taps[^1].Choose;
        }
    }

    /// With a button that is not of the group none looks chosen, but nobody is told and `SelectedView` stays.
    [OverloadResolutionPriority(1)]
    public void SetSelected(Button? selectable)
    {
        foreach (var button in _selectables)
        {
            if (button is not ISelectableItemView view)
                continue;
            view.SetSelected(button == selectable);
            if (button != selectable)
                continue;
            SelectedView = button;
            Guard.CallAll(OnSelectedChanged, button);
        }
    }

    public void SetSelected(ISelectableItemView? selectedItemView) => SetSelected(selectedItemView as Button);

    protected override void Appeared()
    {
        if (DefaultSelectable is ISelectableItemView)
            SetSelected(DefaultSelectable);
    }
}
