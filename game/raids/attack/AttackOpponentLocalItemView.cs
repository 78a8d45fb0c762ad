namespace Wendlow;

/// A local to click on, with face and name. Only the gallery shows it: on the stage of a raid the locals are `ItemOnStand`.
public sealed class AttackOpponentLocalItemView : Node2D, IItemView<HelpCityPersonItemConfig>, IClickableItemView
{
    readonly BigHeaderText _text = new(size: 50) { Anchor = Anchor.Bottom, Size = new(320, 70) };
    readonly LoadingBackgroundImage _personImage = new() { Anchor = Anchor.Top, Size = new(240) };
    readonly Button _button = new();
    HelpCityPersonItemConfig? _item;
    Action<IClickableItemView>? _clicked;

    public AttackOpponentLocalItemView()
    {
        Size = new(320);
        _button.Clicked += () => Guard.CallAll(_clicked, this);
        Children = [_personImage, _text, _button];
    }

    public string? TypeName => _item?.TypeName;

    public void Init(HelpCityPersonItemConfig item)
    {
        _item = item;
        _personImage.Init(WendlowManager.TempImageCache, item.Visuals.PersonImageURL);
        _text.SetText(item.Visuals.SingularName ?? item.TypeName);
    }

    public HelpCityPersonItemConfig? GetItem() => _item;

    public void RegisterCallback(Action<IClickableItemView> action) => _clicked += action;

    public void UnregisterCallback() => _clicked = null;
}
