namespace Vistrel;

/// A row of a long list that can tell the size of any item without showing it.
public interface IViewportItemView<in TItemData>
{
    /// Along the list, so the width in one that runs across.
    float GetHeight(TItemData item, int index);

    /// Tells the view the place of its item in the list.
    void Init(int index);
}
