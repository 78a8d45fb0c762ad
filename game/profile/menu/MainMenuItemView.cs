namespace Wendlow;

/// A row of the main menu: picture, label and badge.
public sealed class MainMenuItemView : Node2D, IClickableItemView
{
    MainMenuItemViewData _itemData = null!;

    public MainMenuItemView()
    {
        Height = 96;
        Button = Add(new PaperButton(new Row(Gaps.M) { Padding = new(Gaps.M, 0), Children = [Icon, Text, NotificationItem] }) { Tone = Hues.Sand });
        Button.Clicked += () => OnClicked?.Invoke(this);
    }

    public VistrelButton Button { get; }
    public Image Icon { get; } = new() { DieCut = true, Solid = false, Size = new(66) };
    public Label Text { get; } = new() { Style = Fonts.Label, Grow = 1 };
    public WendlowNotificationItem NotificationItem { get; } = new();
    public Action<IClickableItemView>? OnClicked { get; set; }

    public void Init(MainMenuItemViewData itemData)
    {
        _itemData = itemData;
        Icon.Picture = itemData.Icon;
        Text.Text = Terms.Get(itemData.I2Term);
        SetNotification("", false);
    }

    public MainMenuItemViewData GetData() => _itemData;

    public void SetNotification(string text, bool visible) => NotificationItem.SetNotification(text, visible);

    public void RegisterCallback(Action<IClickableItemView> action) => OnClicked += action;

    public void UnregisterCallback() => OnClicked = null;
}
