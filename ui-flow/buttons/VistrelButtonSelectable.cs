namespace Vistrel;

/// A button with another look while it is the chosen one, such as a prize to pick.
public class VistrelButtonSelectable : VistrelButton, ISelectableItemView
{
    public BoolStateChanger? SelectedStateChanger { get; set; }
    public StateChanger<SelectableState>? EnumSelectedStateChanger { get; set; }

    /// A tab is not: its page has to come first.
    protected internal virtual bool ChosenByTap => true;

    public virtual void SetSelected(bool selected)
    {
        SelectedStateChanger?.SetStateAnimated(selected, this);
        EnumSelectedStateChanger?.SetStateAnimated(selected ? SelectableState.Selected : SelectableState.Deselected, this);
    }
}
