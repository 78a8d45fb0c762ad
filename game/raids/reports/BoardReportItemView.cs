namespace Wendlow;

/// One raid on the player: who it was, when, and what it has cost her.
public sealed class BoardReportItemView : Hollow, IItemView<WendlowBoardReportData>, ITypedItemView<WendlowBoardReportData>
{
    static readonly TimeSpan JustNow = TimeSpan.FromMinutes(2), LongAgo = TimeSpan.FromDays(30);

    readonly ProfileIconItemView _face = new() { Size = new(112), IsLocalUser = false, Button = new() { Anchor = Anchor.Fill } };
    readonly Label _playerName = new() { Style = Fonts.Label };
    readonly Label _whatHappened = new() { Style = Fonts.Small.In(Hues.Ink) };
    readonly Label _whenHappened = new() { Style = Fonts.Small };
    readonly Label _cashText = new() { Style = Fonts.Number.In(Hues.Alert) };
    readonly StateChanger<WendlowBoardReportType> _stateChanger;
    WendlowBoardReportData? _item;

    public BoardReportItemView()
    {
        var loss = new Column { Align = Align.Center, Children = [new Image(Icons.Cash) { Size = new(64), Solid = false }, _cashText] };
        var shield = new Image(Icons.Shield) { Size = new(84), DieCut = true, Solid = false, Active = false };
        loss.Active = false;
        _stateChanger = new(new SetEnabledStateSwitcher(loss, false, true, false), new SetEnabledStateSwitcher(shield, false, false, true));
        var words = new Column { Grow = 1, Children = [_playerName, _whatHappened, _whenHappened] };
        Children = [new Row(Gaps.S) { Children = [_face, words, loss, shield, StrikeBackButton] }];
    }

    public string TypeName => _item?.TypeName ?? "";
    public int CashLoss { get; private set; }
    public Button FaceButton => _face.Button!;
    public PushButton StrikeBackButton { get; } = new(Terms.Get("BoardReport/StrikeBack"), Hues.Alert) { Size = new(250, Sizes.SmallButton), Rests = true };

    public WendlowBoardReportData? GetItem() => _item;

    public void Init(WendlowBoardReportData item)
    {
        _item = item;
        _whenHappened.Text = Age(OlvixApi.AssumedBackendTime.ToUnixTimestamp() - item.Timestamp);
        _stateChanger.SetState(item.Type);
        _whatHappened.Text = item.Type switch
        {
            WendlowBoardReportType.Saved => Terms.Get("BoardReport/Saved"),
            WendlowBoardReportType.Attacked => Terms.Get("BoardReport/Attacked"),
            _ => Terms.Get("Unknown"),
        };
    }

    /// The cash is gone also when nobody knows who took it.
    public void InitPlayer(WendlowUserData? player, CityConfig cityConfig)
    {
        _playerName.ShowName(player);
        _face.ShowFace(player);
        var raid = _item?.Type == WendlowBoardReportType.Attacked ? _item.GetAttackData() : null;
        CashLoss = raid?.CashTaken ?? raid?.LossBetween(cityConfig.AttackLossMin.Amount, cityConfig.AttackLossMax.Amount) ?? 0;
        _cashText.Text = raid == null ? "" : (CashLoss > 0 ? "-" : "") + CashLoss.GetPrettyNumber(formatThousands: true);
    }

    static string Age(long seconds) => seconds > LongAgo.TotalSeconds ? Terms.Get("BoardReport/ALongTimeAgo")
        : seconds < JustNow.TotalSeconds ? Terms.Get("BoardReport/JustNow")
        : $"{TimeSpan.FromSeconds(seconds).ToASimplerReadableString(expiredText: "A while")} {Terms.Get("BoardReport/AgoSuffix")}";
}
