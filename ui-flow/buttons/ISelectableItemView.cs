/*
 * Lets `SelectableItemViewGroup` tell its buttons which one is chosen.
 */
namespace Vistrel;

public interface ISelectableItemView
{
    void SetSelected(bool selected);
}
