/*
 * Lays out child views in a row, grid or column, picked once in the constructor. Init hands the
 * group's templates to the pool and binds its items; Refresh leaves a dirty group to the base
 * class and otherwise passes the call on to the children. A press of the foldout button flips the
 * state in the item, not in the view, so it survives when the view is bound anew.
 */
using LayoutType = Vistrel.DevMenuLayoutItem.LayoutType;

namespace Vistrel;

/// Shows a group of items under its title. A foldout has a button in front of the title.
public class DevMenuLayoutItemView : DevMenuContentItemView
{
    const float Spacing = Gaps.S;

    readonly Label _title = new() { Style = Fonts.Label, Grow = 1 };
    readonly Node2D _layoutGroup;
    readonly MultiTypeItemViewPool<DevMenuContentItemView, DevMenuItem> _childItems;
    readonly BoolStateChanger? _foldoutStateChanger;
    readonly bool _folds;

    public DevMenuLayoutItemView(LayoutType layout)
    {
        _folds = layout == LayoutType.Foldout;
        _layoutGroup = layout switch
        {
            LayoutType.Horizontal => new Row(Spacing) { Align = Align.Center },
            LayoutType.Grid => new Grid { Columns = 2, Gap = new(Spacing) },
            _ => new Column(Spacing) { Padding = new(_folds ? Gaps.L : 0, 0, 0, 0) },
        };
        _childItems = new(_layoutGroup);
        if (_folds)
        {
            var foldoutButton = Head.Add(new MarkButton(Mark.On));
            foldoutButton.Clicked += ToggleFoldout;
            _foldoutStateChanger = new(new SetZRotationStateSwitcher(foldoutButton.Children[0] as Node2D ?? foldoutButton, 0, -90));
        }
        Head.Add(_title);
        Add(new Column(Spacing) { Children = [Head, _layoutGroup] });
    }

    protected Row Head { get; } = new(Gaps.S) { Align = Align.Center, Height = ControlHeight };

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is not DevMenuLayoutItem group)
            return;
        ShowFoldout(group);
        _title.Text = group.Title ?? "";
        Head.Active = HasHead(group);
        // Must precede GetItemViews, which needs the provider to find a view for each child.
        _childItems.SetPrefabProvider(group.GetPrefabFunc);
        // In a row the children share the width by growing alike; elsewhere Grow is put back to 0.
        foreach (var view in _childItems.GetItemViews(group.Items))
            view.Grow = _layoutGroup is Row ? 1 : 0;
    }

    public override void Refresh()
    {
        // Without the dirty mark only the views already present are refreshed, so a change to the
        // group's list needs SetDirty first. The copy keeps the loop whole if a refresh changes
        // the collection.
        if (Item?.IsDirty() == true)
            base.Refresh();
        else
            foreach (var view in _childItems.GetItemViews().ToArray())
                view.Refresh();
    }

    public override float GetHeight(DevMenuItem item, int index)
    {
        if (item is not DevMenuLayoutItem group)
            return base.GetHeight(item, index);
        // Each child is measured by a view freshly made from its template; a child without one
        // counts as 0.
        var heights = group.Items.Select((child, i) => (group.GetPrefabFunc?.Invoke(child)?.Invoke() as DevMenuContentItemView)?.GetHeight(child, i) ?? 0);
        var total = group.LayoutVariant switch
        {
            LayoutType.Horizontal => heights.DefaultIfEmpty().Max(),
            // No list that asks for heights has a grid.
            LayoutType.Grid => 0,
            _ => group.IsFoldout ? heights.Sum() : 0,
        };
        // Three children of 100 in an open column give 300 plus two gaps, and a head adds its
        // height and one gap more. A closed foldout is as high as its head.
        if (_layoutGroup is Column && group.IsFoldout)
            total += Spacing * Math.Max(0, group.Items.Count - 1);
        return total + (HasHead(group) ? Head.Height + (group.IsFoldout ? Spacing : 0) : 0);
    }

    /// <summary>
    /// A foldout keeps its head even without a title, since its button is in there.
    /// </summary>
    bool HasHead(DevMenuLayoutItem group) => _folds || !string.IsNullOrEmpty(group.Title);

    void ToggleFoldout()
    {
        if (Item is not DevMenuLayoutItem group)
            return;
        group.IsFoldout = !group.IsFoldout;
        ShowFoldout(group);
        // An item outside of any tab has none to refresh; the group itself has already opened or
        // closed.
        group.GetTabData()?.Refresh();
    }

    void ShowFoldout(DevMenuLayoutItem group)
    {
        _layoutGroup.Active = group.IsFoldout;
        _foldoutStateChanger?.SetState(group.IsFoldout);
    }
}
