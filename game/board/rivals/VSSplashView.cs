/*
 * Shows the stake of a duel on a panel and moves it to the side of whoever wins it. The
 * constructor builds the nodes and clips once; Init has to run before each duel, since it puts the
 * stake into VSRewardItemView, from which the amounts are read, and undoes what the last payout
 * left behind. On a shared win the split clip starts a countdown that halves the number on both
 * views while they slide apart.
 */
namespace Wendlow;

/// What a duel is about, over the two pieces, and how it is shared out. The player stands on the left.
public sealed partial class VSSplashView : AnimationView
{
    const float Top = 150, StakeTop = 140, Apart = 230, Sliding = 0.5f, Halving = 0.4f;

    readonly Ribbon _title = new() { Anchor = Anchor.Top, Tone = Hues.Mythic };
    readonly Node2D _head;
    readonly Clip _splitRewardAnimationClip, _opponentRewardAnimationClip, _playerRewardAnimationClip;

    /// The opponent has no counter, so her cash flies to where her piece is seen.
    readonly Node2D _opponentMark = new() { Anchor = Anchor.Center, Size = default };

    public VSSplashView(ScriptableObjectItemConfig cash)
    {
        Active = false;
        Touchable = false;
        var look = (ItemVisualConfig)cash.ItemVisualConfigs[0];
        // One handle joins the opponent's cash visuals to the mark, so moving the mark moves the
        // aim of the flight.
        var opponent = new MoveTargetHandle();
        OpponentCollectVisualsHandle.AddVisualConfig(cash.TypeName, look with
        {
            MoveTargetHandle = opponent,
            // A rising number would seem to be the player's.
            ItemViewPrefab = () => FlightTemplates.Handful(OpponentCollectVisualsHandle, "Whoosh", written: _ => ""),
        });
        _opponentMark.Add(new MoveTargetScript(opponent));
        _head = new() { Anchor = Anchor.Top, Offset = new(0, -Top), Size = new(Canvas.Width, 320), Children = [SplitRewardItemView, VSRewardItemView, _title] };
        Children = [_head, _opponentMark];

        // Negative shifts go left to the player, positive ones right to the opponent.
        Action<float> slide = x => VSRewardItemView.Shift = new(x, 0);
        ShowClip = new Clip("VSShow", 0.6f)
            .Track(0, 0.3f, size => _head.Scale = new(size), 0.4f, 1, Ease.OutBack)
            .Track(0, 0.15f, alpha => _head.Alpha = alpha, 0, 1)
            .Track(0.15f, 0.4f, open => _title.Unfolded = open, 0, 1)
            .Track(0.25f, 0.6f, size => VSRewardItemView.Scale = new(size), 0, 1, Ease.OutBack);
        HideClip = new Clip("VSHide", 0.2f).Track(0, 0.2f, alpha => _head.Alpha = alpha, 1, 0);
        _playerRewardAnimationClip = new Clip("VSPlayerReward", Sliding).Track(0, Sliding, slide, 0, -Apart, Ease.InOutBack);
        _opponentRewardAnimationClip = new Clip("VSOpponentReward", Sliding).Track(0, Sliding, slide, 0, Apart, Ease.InOutBack);
        // At 0.7 seconds it outlasts the halving, which starts at 0.01 and takes 0.4, so both
        // halves show their final number before they fly off.
        _splitRewardAnimationClip = new Clip("VSSplitReward", Sliding + 0.2f)
            .Track(0, Sliding, slide, 0, -Apart, Ease.OutBack)
            .Track(0, Sliding, x => SplitRewardItemView.Shift = new(x, 0), 0, Apart, Ease.OutBack)
            .Call(0.01f, BeginSplit);
    }

    /// Holds the stake, by which all that is paid is counted.
    public BaseEconomyItemView VSRewardItemView { get; } = Stake();

    /// The opponent's half.
    public BaseEconomyItemView SplitRewardItemView { get; } = Stake();

    public ItemVisualsHandle OpponentCollectVisualsHandle { get; } = new() { Name = "Opponent" };

    /// <summary>
    /// Valid only after Init has given the view an item.
    /// </summary>
    IEconomyItem ShownItem => VSRewardItemView.GetItem()!;

    public void Init(IEconomyItem stake)
    {
        _paid = false;
        _title.Text = Terms.Get("QuestionType/VSQuestion");
        _title.Alpha = 1;
        VSRewardItemView.Init(stake);
        VSRewardItemView.Shift = default;
        SplitRewardItemView.Active = false;
        // Its flight shrinks it to nothing, and no clip scales it up again as the show clip does
        // for the stake.
        SplitRewardItemView.Scale = Vector2.One;
    }

    public void MakeRoom(bool away) => _head.FadeTo(away ? 0 : 1, 0.2f);

    /// <summary>
    /// Works from the amount on show, so each call halves again.
    /// </summary>
    public void HalveValueOnItemView() => ShowOnBoth(ShownItem.Amount / 2);

    public async Task CountdownItemViews(int target, float duration, CancellationToken token = default)
    {
        // Read once, because each step overwrites the shown amount. From 100 to 50, half way shows
        // 75; the last step has progress 1 and lands exactly on the target, and a duration of zero
        // gets there in one step.
        var start = ShownItem.Amount;
        for (var progress = 0f; progress < 1;)
        {
            progress = duration > 0 ? Math.Min(1, progress + Game.Delta / duration) : 1;
            ShowOnBoth((int)Math.Round(start + (double)progress * (target - start)));
            await Game.NextFrame(token);
        }
    }

    void BeginSplit()
    {
        SplitRewardItemView.Active = true;
        Run(token => CountdownItemViews(ShownItem.Amount / 2, Halving, token));
    }

    void ShowOnBoth(int amount)
    {
        var item = new CurrencyItem(amount, ShownItem.TypeName);
        VSRewardItemView.Init(item);
        SplitRewardItemView.Init(item);
    }

    static EconomyItemView Stake()
    {
        var pill = new Pill(Icons.Cash) { Anchor = Anchor.Center, Scale = new(1.7f) };
        return new() { Anchor = Anchor.Top, Offset = new(0, -StakeTop), Size = new(380, 130), AmountText = pill.Amount, Children = [pill] };
    }
}
