/*
 * Shows one record as a row of text with a select button, and a separator below it. `Init` stores
 * the record and asks `_describe` for the text; a click hands the row itself to the registered
 * callbacks, which read the record through `GetItem`.
 */
namespace Wendlow;

/// One journey in a list of them. A game says in `describe` what it shows of a record.
public class SelectSessionItemView<TUserData> : Column, IItemView<TUserData>, ITypedItemView<TUserData>, IClickableItemView where TUserData : BaseUserData
{
    readonly Func<TUserData, string> _describe;
    readonly Label _text = new() { Style = Fonts.Label, Grow = 1 };
    TUserData? _item;
    Action<IClickableItemView>? _clicked;

    public SelectSessionItemView(Func<TUserData, string> describe) : base(Gaps.M)
    {
        _describe = describe;
        SelectButton.Clicked += () => _clicked?.Invoke(this);
        Children = [new Row(Gaps.M) { Children = [_text, SelectButton] }, Separator];
    }

    public PushButton SelectButton { get; } = new(Terms.Get("Progress/Select"), Hues.Info) { Height = Sizes.SmallButton };
    public Node2D Separator { get; } = new Hollow { Height = Gaps.XS, Padding = 0 };
    /// <summary>
    /// Empty until `Init` has given the row a record.
    /// </summary>
    public string TypeName => _item?.TypeName ?? "";

    public TUserData? GetItem() => _item;

    public void Init(TUserData item)
    {
        _item = item;
        _text.Text = _describe(item);
    }

    /// <summary>
    /// Callbacks add up, while `UnregisterCallback` drops them all at once.
    /// </summary>
    public void RegisterCallback(Action<IClickableItemView> action) => _clicked += action;

    public void UnregisterCallback() => _clicked = null;
}
