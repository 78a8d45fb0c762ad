using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Travels;

/// The whole game, played by taps alone: she looks at what lies on top, and does there what one does. She knows the buttons of the home screen,
/// and finds all others.
public abstract class TravelGame(Wendlow.Server.Others? others = null) : WholeGame(others: others)
{
    /// So often she presses the same button between two throws before she looks for another way on.
    const int Patience = 5;

    /// Seconds for which she looks at a screen before she leaves it, and after which she believes that nothing leads on.
    const float Look = 1, Stuck = 120;

    /// With fewer dice she comes back another day.
    const int FewDice = 25;

    /// Buttons with these words end the journey, lead out of the game, or change the words by which she finds her way.
    static readonly string[] Dreaded = ["Delete", "Sign", "Log out", "Deutsch", "Leave"];

    readonly Chance _chance = new(1);
    readonly List<string> _taps = [];
    readonly Dictionary<string, int> _tried = [];

    /// What she has looked at today, and ever.
    readonly HashSet<string> _seen = [], _known = [];
    readonly Dictionary<RefreshingEconomyItemView, (int Amount, double Since)> _wrong = [];
    List<Button>? _buttons;
    (string Sight, double Since) _sight = ("", 0);
    (string Answer, bool Known) _question = ("", true);

    /// Nothing lies over the board, and no round is on its way.
    private protected bool MayRoll =>
        TopScreen is HomeViewController && HomeScreen.GetView().RollDiceButton is var roll && roll.Tone == Hues.Play && IsOpen(roll);

    private protected override bool Meets(BaseGameEvent content) => true;

    /// Ends her day. The next one may begin in a new run of the game.
    private protected virtual void Sleep()
    {
    }

    private protected void PlayUntil(Func<bool> done, float limit)
    {
        _tried.Clear();
        _sight = default;
        for (var end = Loop.Time + limit; !done(); Pause())
        {
            LookRound();
            if (Errors.Count > 0)
                Fail("The game has logged an error.");
            if (Loop.Time > end || Loop.Time > _sight.Since + Stuck)
                Fail("Nothing leads on.");
            CompareCounters();
            _buttons = null;
            if (NextTap() is not var (what, where))
                continue;
            _taps.Add($"{TopScreen?.GetType().Name} {what}");
            _tried[_taps[^1]] = _tried.GetValueOrDefault(_taps[^1]) + 1;
            Player.Tap(where);
        }
    }

    private protected void Fail(string why) => Assert.Fail($"{why} {Loop.Situation!()}\nThe last taps: {string.Join(", ", _taps.TakeLast(12))}.");

    void LookRound()
    {
        var sight = TopScreen is HomeViewController home ? $"{home.CurrentController} {Owned("Dice")} {Owned("Cash")}" : $"{TopScreen}";
        if (sight != _sight.Sight)
            _sight = (sight, Loop.Time);
    }

    (string What, Vector2 Where)? NextTap()
    {
        if (Scene.First<OnboardingOverlay>() is { Cover.Blocks: true } lesson)
            return lesson is { Cover.Alpha: 1, Text: { Shown: true, Alpha: 1 } } ? ("the lesson", lesson.Cover.Hole.Box.Center) : null;
        if (RightAnswerInSight is { } answer)
            return Answer(answer);
        return TopScreen is HomeViewController home ? AtHome(home, home.GetView()) : GoOn();
    }

    /// She knows most answers.
    (string What, Vector2 Where) Answer(Label right)
    {
        if (right.Text != _question.Answer)
            _question = (right.Text, _chance.Float(0, 1) < 0.85f);
        var wrong = _question.Known ? null : Scene.First<QuestionView>()?.AnswerViews.FirstOrDefault(it => it.Text != right.Text);
        return wrong != null ? ("a wrong answer", wrong.Box.Center) : ("the right answer", right.Box.Center);
    }

    (string What, Vector2 Where)? AtHome(HomeViewController home, HomeView view)
    {
        var tabs = view.TabBar;
        var board = tabs.GetTabButton(HomeView.BoardPage);
        if (tabs.ActiveTabIndex == HomeView.LocalsPage)
            return Press(Affordable(home.LocalsTab)) ?? Press(board);
        if (tabs.ActiveTabIndex != HomeView.BoardPage)
            return Loop.Time < _sight.Since + Look ? null
                : Join() ?? Main() ?? News() ?? New() ?? Once(it => it is PriceButton price && price.Tone == Hues.Go) ?? Press(board) ?? Cross() ?? AfterAWhile;
        if (!MayRoll)
            return Main() ?? Cross() ?? AfterAWhile;
        if (Affordable(home.LocalsTab) != null)
            return Press(tabs.GetTabButton(HomeView.LocalsPage));
        if (!WendlowManager.TeamsManager.InTeam && Owned("TeamsUnlock") > 0 && tabs.GetTabButton(HomeView.TeamsPage) is { } teams && !IsTiredOf(teams))
            return Press(teams);
        if ((News() ?? New()) is { } news)
            return news;
        if (WendlowUserDataManager.DiceMultiplierIndex != WendlowUserDataManager.GetMaxDiceMultiplierIndex(Wallet.Economy, home.Items.Dice)
            && Press(view.MultiplierItemView.Button) is { } multiplier)
            return multiplier;
        _tried.Clear();
        if (Owned("Dice") >= FewDice)
            return Press(view.RollDiceButton);
        _seen.Clear();
        Sleep();
        return null;
    }

    /// Any team is welcome to her.
    (string What, Vector2 Where)? Join() => WendlowManager.TeamsManager.InTeam ? null
        : Press(Buttons().Find(it => it.Find<Label>()?.Text == Terms.Get("Teams/Join")) ?? Buttons().Find(it => it.FindAbove<TeamListItemView>() != null));

    static Button? Affordable(HelpCityTabViewController locals) =>
        locals.GetCheapestUpgradeBuyButtonItemView() is { } local && locals.CanRemove(local) ? local.Button : null;

    (string What, Vector2 Where)? GoOn()
    {
        // Somebody who has been raided strikes back.
        if (TopScreen is BoardReportViewController && Once(it => it is PushButton) is { } answer)
            return answer;
        // Every fourth tap goes anywhere, for screens on which the cross does not lead on.
        return Loop.Time < _sight.Since + Look ? null : Main() ?? News() ?? New() ?? (_taps.Count % 4 == 0 ? null : Cross()) ?? Anywhere;
    }

    static (string What, Vector2 Where)? Anywhere => ("anywhere", Vector2.Zero);

    /// A prize that wants a click may lie over the page.
    (string What, Vector2 Where)? AfterAWhile => Loop.Time > _sight.Since + 15 ? Anywhere : null;

    (string What, Vector2 Where)? Main() => Press(Buttons().Find(it => it.IsMain && !IsTiredOf(it)));

    (string What, Vector2 Where)? Cross() =>
        Press(Buttons().Find(it => it is MarkButton { Mark: Mark.Close }) ?? Buttons().Find(it => it is MarkButton { Mark: Mark.Back }));

    /// Whatever has a badge, once a day.
    (string What, Vector2 Where)? News() => Once(button => button.FindAll<NotificationItem>(hidden: false).Any(badge => badge.Text != ""));

    (string What, Vector2 Where)? Once(Func<Button, bool> which) => Press(Buttons().Find(it => which(it) && _seen.Add(Name(it))));

    /// What she has never tried on this screen, whatever numbers it bears.
    (string What, Vector2 Where)? New() => Press(Buttons().Find(it =>
        it is not MarkButton && !Dreaded.Any(Name(it).Contains) && _known.Add($"{TopScreen?.GetType().Name} {string.Concat(Name(it).Where(char.IsLetter))}")));

    (string What, Vector2 Where)? Press(Button? button) => button != null && IsOpen(button) ? (Name(button), button.Box.Center) : null;

    /// Whatever there is, but for what ends the journey.
    private protected void TapAnything(Chance chance)
    {
        _buttons = null;
        var buttons = Buttons().Where(it => !Dreaded.Any(Name(it).Contains)).ToArray();
        if (buttons.Length == 0)
            return;
        var button = chance.Pick(buttons);
        _taps.Add($"{TopScreen?.GetType().Name} {Name(button)}");
        Player.Tap(button.Box.Center);
    }

    private protected void Note(string what) => _taps.Add(what);

    /// Names a button as she would: by its text or its picture.
    static string Name(Button button)
    {
        var text = button is ToolButton { Icon: { } icon } ? icon.Name : button.Find<Label>()?.Text;
        return $"{button.GetType().Name} \"{text}\"{(button.FindAbove<HUDButton>() is { } place ? " of " + place.GetType().Name : "")}";
    }

    bool IsTiredOf(Button button) => _tried.GetValueOrDefault($"{TopScreen?.GetType().Name} {Name(button)}") >= Patience;

    /// What she could press now. Developers' buttons are not for her.
    List<Button> Buttons() => _buttons ??= [.. Shown<Button>().Where(it => IsOpen(it) && it.FindAbove<DevMenuWindow>() == null)];

    IEnumerable<T> Shown<T>() where T : Node => Loop.Nodes.Roots.SelectMany(root => root.FindAll<T>(hidden: false));

    bool IsOpen(Button button) => button.Usable && Loop.Interface.At(button.Box.Center)?.IsWithin(button) == true;

    /// Each counter in sight says what she has. It may wait for what still flies there, but between two rounds not for long.
    private protected void CompareCounters()
    {
        var wrong = Shown<RefreshingEconomyItemView>().Where(SaysSomethingElse).ToDictionary(it => it, it => it.Amount);
        // Two rounds can end with the same amount, each with something still in the air: what was right in between waits anew.
        foreach (var (counter, (amount, _)) in _wrong.ToArray())
            if (!wrong.TryGetValue(counter, out var now) || now != amount)
                _wrong.Remove(counter);
        foreach (var (counter, amount) in wrong)
        {
            var isHeldBack = TypesOf(counter).Any(Wallet.Economy.IsHeldBack);
            if ((MayRoll || !isHeldBack) && !_wrong.TryAdd(counter, (amount, Loop.Time)) && Loop.Time > _wrong[counter].Since + 5)
                Fail($"The counter of {counter.Item!.TypeName} says {counter.AmountText!.Text}, and she has {amount}. "
                    + (isHeldBack ? "It is held back." : "Nobody holds it back."));
        }
    }

    /// The counter of shields also counts those without a cap.
    static IEnumerable<IItemFactory> TypesOf(RefreshingEconomyItemView counter)
    {
        yield return counter.Item!.TypeName.GetItemFactory()!;
        if (counter is HUDItemsEconomyItemView { NoCapItemConfig: { } uncapped })
            yield return uncapped;
    }

    /// Those with tiers count within the tier, and collections leave out spare pieces.
    static bool SaysSomethingElse(RefreshingEconomyItemView counter) =>
        counter is not (TieredEconomyItemView or CollectionEconomyItemView) && counter.AmountText is { Shown: true, Text: not "" } text
        && Math.Abs(text.Box.Center.X) < Canvas.WindowWidth / 2 && !text.Text.Replace(",", "").Contains(counter.AmountString(counter.Amount).Replace(",", ""));

    /// Plays on in long frames, or a journey would take hours.
    void Pause()
    {
        for (var frame = 0; frame < 5; frame++)
            Loop.Step(0.1f);
        Loop.StepUntil(() => !Loop.WorksOutside);
    }
}
