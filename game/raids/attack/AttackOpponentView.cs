/*
 * Lays out what is drawn over a raid and offers small switches for it, while
 * `AttackOpponentViewController` decides when they are used. `MainCG` holds everything, and
 * `ProfileCG` and `BottomCG` lie within it, so the controller can fade the whole or one part.
 * `Reset` must run before a raid; after that `WrongCounter` says which of the `AttackChances` is
 * marked next.
 */
namespace Wendlow;

/// What lies over the scene of a raid: whose city it is, the tries that are left, and the ways to another city.
public sealed class AttackOpponentView : DOTweenViewPopupAnimation
{
    const float ProfileFade = 0.5f;

    readonly Row _tries;
    readonly ProfileIconItemView _playerProfile = new() { Size = new(124), IsLocalUser = false };

    public AttackOpponentView()
    {
        // Property initialisers run before this body, so `OpponentName`, `Title` and the buttons
        // exist here although they are declared below.
        ProfileCG = new Row(Gaps.S) { Children = [_playerProfile, OpponentName] };
        var head = new Column(Gaps.S) { Anchor = Anchor.Top, Offset = new(0, -Sizes.Balances), Align = Align.Center, Children = [Title, ProfileCG] };
        _tries = new(Gaps.S) { Children = [.. AttackChances] };
        var next = new Card { Align = Align.Center, Children = [Hint, _tries] };
        BottomCG = new Column(Gaps.M)
        {
            Anchor = Anchor.Bottom,
            Offset = new(0, Gaps.L),
            Align = Align.Center,
            Children = [next, new Row(Gaps.M) { Children = [GoBackToOpponentButton, ChangeOpponentButton] }],
        };
        MainCG = Add(new Node2D { Children = [head, BottomCG, new Spread { Children = [CloseButton] }] });
        ContentTransform = MainCG;
    }

    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Gaps.L, -Sizes.Balances) };
    public Label OpponentName { get; } = new() { Style = Fonts.Heading.On(Hues.Night) };
    public Ribbon Title { get; } = new(Terms.Get("AttackView/Title"));
    public Label Hint { get; } = new() { Style = Fonts.Heading };
    public PushButton ChangeOpponentButton { get; } = new(Terms.Get("AttackView/Change"), Hues.Info) { Size = new(440, Sizes.Button) };
    public PushButton GoBackToOpponentButton { get; } = new(Terms.Get("AttackView/GoBack"), Hues.Paper) { Size = new(340, Sizes.Button) };
    public Node2D MainCG { get; }
    public Node2D ProfileCG { get; }
    public Node2D BottomCG { get; }
    /// <summary>
    /// The length of this list sets the number of tries: the row of hearts, `Reset` and the
    /// controller's question loop all follow it.
    /// </summary>
    public IReadOnlyList<AttackChance> AttackChances { get; } = [new(), new(), new()];

    /// The place of the try that was used last; -1 before the first wrong answer.
    public int WrongCounter { get; set; } = -1;
    public bool ShowedQuestion { get; set; }
    public PvpAttackAreaView PvpAttackAreaView { get; set; } = null!;

    /// <summary>
    /// The profile starts unseen because `SetupOpponentVisuals` fades it in, and the close button
    /// stays away until a question has been answered right.
    /// </summary>
    public void Reset()
    {
        WrongCounter = -1;
        ShowedQuestion = false;
        MainCG.Alpha = BottomCG.Alpha = 1;
        ProfileCG.Alpha = 0;
        CloseButton.Active = false;
        ShowWhatIsNext(throws: false);
        SetChangeOpponentBtnActive(false);
        SetGoBackButtonActive(false);
        foreach (var chance in AttackChances)
            chance.Reset();
    }

    /// First she needs a right answer, then there is one ball to throw.
    public void ShowWhatIsNext(bool throws)
    {
        _tries.Active = !throws;
        Hint.Text = Terms.Get(throws ? "AttackView/Hint" : "AttackView/Tries");
    }

    /// <summary>
    /// Raise `WrongCounter` first: at its starting value of -1 the index would throw. The task ends
    /// only when the heart has broken and dimmed, so awaiting it holds back the next question.
    /// </summary>
    public Task SetAttackChanceUsed() => AttackChances[WrongCounter].SetUsed();

    public void SetChangeOpponentBtnActive(bool active) => ChangeOpponentButton.Active = active;

    public void SetGoBackButtonActive(bool active) => GoBackToOpponentButton.Active = active;

    /// <summary>
    /// An opponent without a name gets an empty label, and one without profile data a new, blank
    /// profile. The fade is not awaited.
    /// </summary>
    public void SetupOpponentVisuals(WendlowAttackUserData opponent)
    {
        OpponentName.Text = opponent.Username ?? "";
        _playerProfile.Setup(opponent.UserProfileData ?? new(), isLocalUser: false);
        ProfileCG.FadeTo(1, ProfileFade);
    }
}
