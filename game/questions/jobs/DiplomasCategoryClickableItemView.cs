/*
 * Shows a category's icon, title and count on one card that is clicked as a whole. The title comes
 * from the constructor or the property; Init sets only the icon and the count. A click hands this
 * view to the actions that RegisterCallback has gathered.
 */
namespace Wendlow;

/// A kind of work, and how many of its jobs the player has done.
public sealed class DiplomasCategoryClickableItemView : Node2D, IClickableItemView
{
    readonly Image _icon = new() { DieCut = true, Solid = false, Size = new(84) };
    readonly Label _title = new() { Style = Fonts.Label, Grow = 1 };
    readonly Label _count = new() { Style = Fonts.Number };
    Action<IClickableItemView>? _onClickAction;

    public DiplomasCategoryClickableItemView(string title = "")
    {
        Title = title;
        var card = new Card
        {
            Children = [new Row(Gaps.M) { Align = Align.Center, Children = [_icon, _title, _count] }],
        };
        var button = ScaleOnInput.ButtonFor(card);
        // The field is read at the click, so actions registered after construction are called too.
        button.Clicked += () => Guard.CallAll(_onClickAction, this);
        Children = [card, button];
    }

    public string Title { get => _title.Text; set => _title.Text = value; }

    public void Init(JobItemConfig config, int jobCount, int completedJobsCount)
    {
        _icon.Picture = config.GetItemVisualConfig("Default")?.Icon;
        // 3 jobs done out of 12 read "3/12".
        _count.Text = $"{completedJobsCount}/{jobCount}";
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    /// <summary>
    /// Drops all registered actions at once, whoever added them.
    /// </summary>
    public void UnregisterCallback() => _onClickAction = null;
}
