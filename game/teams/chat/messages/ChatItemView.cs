namespace Wendlow;

/// Base of the rows of a team's chat. What players wrote is shown as plain text.
public abstract class ChatItemView(string typeName) : Node2D, IItemView<TeamChatMessage>, ITypedItemView<TeamChatMessage>, IClickableItemView
{
    Action<IClickableItemView>? _onClickAction;
    TeamChatMessage? _item;

    public virtual string TypeName => _item?.TypeName ?? typeName;

    protected Label? Text { get; init; }

    protected VistrelButton? Button
    {
        get;
        init
        {
            field = value;
            value?.Clicked += Tell;
        }
    }

    /// Opens the menu in a row that has no button for that.
    protected LongPressEventTrigger? LongPress
    {
        get;
        init
        {
            field = value;
            value?.OnLongPress += () =>
            {
                if (Button == null)
                    Tell();
            };
        }
    }

    public virtual TeamChatMessage? GetItem() => _item;

    public VistrelButton? GetButton() => Button;

    public virtual void Init(int index) { }

    /// Called once the message is set.
    public virtual void Init(WendlowTeamData teamData) { }

    public virtual void Init(TeamChatMessage item)
    {
        _item = item;
        Text?.Text = TextOf(item);
    }

    /// For a list that has to know before the row is laid out.
    public virtual float GetHeight(TeamChatMessage item, int index) => 100;

    public virtual void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public virtual void UnregisterCallback() => _onClickAction = null;

    protected virtual string TextOf(TeamChatMessage item) => item.Message ?? "";

    protected static string NameOf(TeamChatMessage item) => item.MyMessage ? Terms.Get("You") : item.Player?.Name ?? "";

    protected static bool HasPass(TeamChatMessage item) => item.Player?.HasPass == true || item.MyMessage && WendlowUserDataManager.HasPass;

    /// A look that cannot be read leaves the face as it is.
    protected static void ShowFace(ProfileIconItemView icon, TeamChatMessage item)
    {
        if (item.Player?.Avatar?.Split(';') is not [var first, var second, ..] || !int.TryParse(first, out var face) || !int.TryParse(second, out var color))
            return;
        color = Math.Clamp(color, 0, ProfileIconItemView.ProfileColors.Count - 1);
        icon.Setup(new ProfileData { ProfileAvatarIndex = face, ProfileColorIndex = color }, item.MyMessage);
    }

    void Tell() => Guard.CallAll(_onClickAction, this);
}
