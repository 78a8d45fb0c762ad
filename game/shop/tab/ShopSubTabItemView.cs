namespace Wendlow;

/// The button of one page of the shop. The chosen one lies on a golden slab.
public sealed class ShopSubTabItemView : Node2D, IClickableItemView, IItemView<ShopSubTabData>, ITypedItemView<ShopSubTabData>
{
    ShopSubTabData? _item;
    Action<IClickableItemView>? _callback;

    public ShopSubTabItemView()
    {
        Grow = 1;
        Button = new Slab(HeaderText) { OnClickTriggerEffect = PlayAudioTriggerEffect.Click, Children = [HeaderText] };
        Button.Clicked += () => _callback?.Invoke(this);
        Children = [Button, NotificationItem];
    }

    public VistrelButtonSelectable Button { get; }
    public Label HeaderText { get; } = new() { Style = Fonts.Label.In(SKColors.White), Align = Align.Center, Margins = new(12, 0, 12, 7) };
    public NotificationItem NotificationItem { get; } = new() { Anchor = Anchor.TopRight, Pivot = new(0.9f, 0.35f), Free = true };

    public string TypeName => _item?.TabName ?? "";

    public ShopSubTabData? GetItem() => _item;

    public void Init(ShopSubTabData item)
    {
        _item = item;
        HeaderText.Text = Terms.OrText(item.TabName);
        UpdateNotification();
    }

    public void UpdateNotification()
    {
        if (_item?.ViewController is INotificationProvider page)
            NotificationItem.SetNotification(page.GetNotificationAlert());
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _callback = action;

    public void UnregisterCallback() => _callback = null;

    /// So all buttons are equally wide, however long their texts.
    protected override Vector2 MeasureContent(float maxWidth) => default;

    sealed class Slab(Label title) : VistrelButtonSelectable
    {
        bool _chosen;

        protected override bool ChosenByTap => false;

        public override void SetSelected(bool selected)
        {
            Paint(ref _chosen, selected);
            title.Style = Fonts.Label.In(selected ? Hues.Ink : SKColors.White);
        }

        protected override void Draw(SKCanvas canvas)
        {
            if (_chosen)
                Surface.Slab(Hues.Gold, Area.Height * 0.34f, 7).Draw(canvas, Area);
        }
    }
}
