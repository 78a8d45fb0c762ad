namespace Vistrel;

/// One of several of which one is chosen.
public interface ISelectableItemView
{
    void SetSelected(bool selected);
}
