namespace Wendlow;

/// A reward that a mate shares, and that each of the others may take once.
public sealed class ChatTeamRewardMessageItemView : ChatItemView
{
    readonly ProfileIconItemView _profileIcon = new() { Size = new(104), IsLocalUser = false };
    readonly Label _titleText = new() { Style = Fonts.Label, Wrap = true };
    readonly StateChanger<ChatRewardClaimButtonState> _claimButtonStateSwitcher;
    readonly MultiTypeItemViewPool<EconomyItemView, IEconomyItem> _bundleItemCells;
    readonly PushButton _claim = new() { Size = new(250, 104), Keyless = true };
    List<IEconomyItem> _rewards = [];

    public ChatTeamRewardMessageItemView(string typeName, ItemVisualsHandle bundleItemViewVisuals) : base(typeName)
    {
        var cells = new Grid { Columns = 2, Cell = new(180, Sizes.InlineIcon), Gap = new(Gaps.XS) };
        _bundleItemCells = new(cells, bundleItemViewVisuals);
        _claimButtonStateSwitcher = new(new SetButtonInteractable(_claim, true, false, false), new SetEnabledStateSwitcher(_claim, true, true, false));
        Button = _claim;
        // The usual gold would vanish on this card.
        _titleText.Add(new GoldenText(_titleText) { ColorDefault = Hues.Legendary.Deep(0.7f), ColorUp = Hues.Legendary.Deep(0.9f) });
        var gift = new Row(Gaps.M)
        {
            Children = [new Image(Icons.Gift) { Size = new(112), DieCut = true }, new Column(Gaps.XS) { Grow = 1, Children = [_titleText, cells] }, _claim],
        };
        var card = new Card { Grow = 1, Tone = Hues.Gold.Pale(0.6f), Radius = Radii.Cell, Children = [gift] };
        Children = [new Row(Gaps.S) { Align = Align.Start, Children = [_profileIcon, card] }];
    }

    /// The message lists the rewards itself. Otherwise they stand in the remote value of `RewardFirebaseKey`.
    public bool RewardsFromMessage { get; init; }
    public string RewardFirebaseKey { get; init; } = "";
    public required string RewardReasonTerm { get; init; }

    /// Her share is not used up on a reward that holds nothing for her.
    public bool CanClaim => _rewards.Count > 0 && HasShare;

    bool HasShare => GetItem() is { MyMessage: false } message && TeamCalls.NamesHer(message);

    public override void Init(TeamChatMessage item)
    {
        var known = GetItem() is { } before && before.Id == item.Id;
        base.Init(item);
        ShowFace(_profileIcon, item);
        var name = NameOf(item);
        var title = Terms.Get(item.MyMessage ? "Chat/YouShare" : "Chat/Shares");
        var start = title.IndexOf("{0}", StringComparison.Ordinal);
        _titleText.Text = string.Format(title, name, Terms.Get(RewardReasonTerm));
        if (HasPass(item))
            _titleText.MakeGolden(TextMaterial.Golden, start, start < 0 ? -1 : start + name.Length);
        else
            _titleText.ResetGold();
        if (!known)
        {
            _rewards = ReadRewards(item);
            _bundleItemCells.GetItemViews(_rewards);
        }
        ShowButton();
    }

    /// All of it is paid at once, and then flies from `view`.
    public Task ClaimReward(Node view, CancellationToken token)
    {
        ShowButton();
        return WendlowManager.GiveEconomyRewardsSafely(_rewards, "Team Pass Reward", token, view.WorldPosition);
    }

    void ShowButton()
    {
        _claim.Text = Terms.Get(HasShare ? "Claim" : "Chat/Claimed");
        _claimButtonStateSwitcher.SetState(CanClaim ? ChatRewardClaimButtonState.Claimable
            : GetItem() is { MyMessage: true } ? ChatRewardClaimButtonState.MyMessage
            : ChatRewardClaimButtonState.Claimed);
    }

    /// Another player's game may have written the list: what this one does not know is left out.
    List<IEconomyItem> ReadRewards(TeamChatMessage item)
    {
        var lines = ReadLines(RewardsFromMessage ? item.Message : FirebaseManager.GetRemoteConfigStringValue(RewardFirebaseKey));
        if (lines.Count == 0)
            Log.Error("No reward data found in the Firebase config: TeamPassReward");
        return [.. lines.OfType<RemoteJsonBundleLineItem>().Select(Scaled).OfType<IEconomyItem>()];
    }

    static List<RemoteJsonBundleLineItem?> ReadLines(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<List<RemoteJsonBundleLineItem?>>(text ?? "") ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    static IEconomyItem? Scaled(RemoteJsonBundleLineItem line)
    {
        var scale = line.ItemTypeName == "Cash" ? Wallet.Economy.GetItemFactoryScale("Cash") : 1;
        var amount = (int)MathF.Round(scale * line.Amount);
        return amount > 0 ? line.ItemTypeName.GetEconomyItem(amount) : null;
    }
}
