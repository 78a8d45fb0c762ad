/*
 * Plays questions on the real question screen, and shows the views for reports, recent questions
 * and diplomas. Question makes the data, and Asking sets up a journey, a balance and the screen,
 * pushes it and waits. Then it runs the sample's step, mostly Choose, which presses an answer as a
 * player would. The type of question, the shields and the waiting times decide what is seen.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Questions as they come, and what follows from an answer. The real screen plays them.
static class QuestionSamples
{
    const string Tower = "For which event did this tower open in the spring of 1889?";

    static readonly string[] Short = ["The World's Fair", "The Olympic Games", "A royal wedding", "The first underground"];

    public static Node2D Four() => new Asking(QuestionType.CityQuestion, Question(Tower, Short));

    public static Node2D LongTexts() => new Asking(QuestionType.StarDestinationQuestion, Question(
        "Welches berühmte Bauwerk sollte eigentlich nur zwanzig Jahre lang stehen bleiben und wurde dann durch eine Funkanlage gerettet?",
        ["Der Eiffelturm auf dem Marsfeld im siebten Arrondissement", "Die Kathedrale Notre-Dame", "Das Riesenrad der Weltausstellung von 1900",
            "Der Triumphbogen am Ende der Champs-Élysées"], "cities:1/list"));

    /// <summary>
    /// The answers are the marks 1 and 0 instead of words. With only two of them, the last two
    /// alternatives stay null.
    /// </summary>
    public static Node2D TrueOrFalse() =>
        new Asking(QuestionType.DailyQuestion, Question("The Eiffel Tower was built for a world's fair.", ["1", "0"]), wait: 3);

    public static Node2D OfTheWorld() => new Asking(QuestionType.WorldQuestion,
        Question("Which neighbour of France has this flag?", ["Belgium", "Germany", "Luxembourg", "Italy"], "flag:be"), wait: 1.1f);

    /// <summary>
    /// The clock of the screen may be running by now, so it is stopped before one with 3.9 seconds
    /// left is started.
    /// </summary>
    public static Node2D LastSeconds() => new Asking(QuestionType.VSQuestion, Question(Tower, Short), view =>
    {
        view.StopTimer();
        view.StartTimer(Game.RealTime + 3.9, 20);
    });

    public static Node2D Right() => new Asking(QuestionType.CityQuestion, Question(Tower, Short), view => Choose(view, Short[0]), leave: 0.6f);

    /// <summary>
    /// The same wrong answer as in Forgiven, but with no shield in the balance, where Forgiven has
    /// the default 2.
    /// </summary>
    public static Node2D Wrong() => new Asking(QuestionType.LandmarkQuestion, Question(Tower, Short), view => Choose(view, Short[2]), shields: 0);

    public static Node2D Forgiven() => new Asking(QuestionType.AttackQuestion, Question(Tower, Short), view => Choose(view, Short[2]), leave: 2);

    public static Node2D Flagged() => new Asking(QuestionType.JobQuestion, Question(Tower, Short), view => view.ReportButton.Press(), wait: 4);

    /// <summary>
    /// No wait and no step, so the picture is taken after 1 second, while the screen is still
    /// coming in.
    /// </summary>
    public static Node2D JobSplash() => new Asking(QuestionType.JobQuestion, Question(Tower, Short), wait: 0);

    /// <summary>
    /// Waits longer before the answer than the other samples that choose one, and lasts 3.8 + 1.7 =
    /// 5.5 seconds in all.
    /// </summary>
    public static Node2D Job() => new Asking(QuestionType.JobQuestion, Question(Tower, Short), view => Choose(view, Short[0]), wait: 3.8f, leave: 1.7f);

    /// <summary>
    /// The controller gets the question first and the view second. The rows are selected after
    /// that, and the content is fitted last, when the selection is final.
    /// </summary>
    public static Node2D Report()
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        var view = new ReportQuestionView();
        var screen = new ReportQuestionViewController();
        screen.Init(Question(Tower, Short, "cities:1/list"), inMainView: false);
        screen.InitView(view);
        foreach (var row in view.ReportReasonsPool.GetItemViews().Where(row => row.Reason is "Spelling" or "Other"))
            row.Select(true);
        view.FitContent();
        return view;
    }

    public static Node2D Recent()
    {
        var view = new ReportQuestionsView();
        // Long and short questions take turns. The third, at index 2, is a long one and is marked
        // as reported below.
        view.Init([.. Enumerable.Range(0, 10).Select(i => Question(i % 2 == 0 ? Tower : "What is a baguette?", Short))]);
        view.QuestionsItemViewPool.GetItemViews()[2].SetReported(true);
        return view;
    }

    public static Node2D Streak() => new QuestionStreakView();

    public static Node2D DiplomaRow()
    {
        var row = new DiplomasCategoryClickableItemView("Kitchen") { Anchor = Anchor.Center, Width = 900 };
        row.Init(new(new() { Id = 1, Name = "Baker" }, 10, [new() { Icon = Picture.Shipped("briefcase") }]), 9, 3);
        return row;
    }

    /// <summary>
    /// Looks the answer up by its text, so it does not matter where the screen has put it. First
    /// throws if no answer has that text.
    /// </summary>
    static void Choose(QuestionView view, string text) => view.AnswerViews.First(answer => answer.Text == text).Find<Button>()!.Press();

    /// <summary>
    /// The right answer has to come first, and there must be at least two. Missing third and fourth
    /// answers become null.
    /// </summary>
    static WendlowQuestion Question(string text, string[] answers, string picture = "") => new()
    {
        Question = text,
        ImageUrl = picture,
        Difficulty = WendlowCityQuestionDifficulty.Hard,
        CorrectAlternative = answers[0],
        WrongAlternative1 = answers[1],
        WrongAlternative2 = answers.ElementAtOrDefault(2),
        WrongAlternative3 = answers.ElementAtOrDefault(3),
    };

    /// Does `then` after `wait` seconds, and lets `leave` seconds pass until the picture is taken.
    sealed class Asking(QuestionType type, WendlowQuestion question, Action<QuestionView>? then = null, float wait = 1.8f, float leave = 1, int shields = 2)
        : Node2D, ILongSample
    {
        /// <summary>
        /// Shared by the journey and the screen, so both work with the same items.
        /// </summary>
        readonly Assets _assets = new();

        /// <summary>
        /// With the defaults this is 1.8 + 1 = 2.8 seconds.
        /// </summary>
        public float Seconds => wait + leave;

        protected override void Start() => Run(async token =>
        {
            Tag = ViewLoader.ScreensTag;
            // Let go, so that the wait below runs beside the open screen. The tag is set before,
            // as the screen is pushed straight away.
            Push(token).Forget();
            await Game.Seconds(wait, token);
            // The view is looked up only now, when the screen has had time to come in, and not at
            // all when there is no step.
            then?.Invoke(Find<QuestionView>()!);
        });

        /// <summary>
        /// The order counts: the journey comes first, then the balances, then all that the screen
        /// needs, and the push last.
        /// </summary>
        Task Push(CancellationToken token)
        {
            var city = Journey.Begin(GameContent.Shipped.Cities[0], assets: _assets);
            var screen = _assets.Questions.QuestionScreen;
            var items = _assets.Items;
            // Only a job question has a job. Without one the screen gets null here and 135 cash as
            // its reward further down.
            var job = type == QuestionType.JobQuestion ? city.JobItemConfigs[0] : null;
            // The number of shields is what sets Wrong and Forgiven apart in the balance.
            Wallet.Economy.UpdateItem(items.ShieldItemConfig.Create(shields));
            // A long streak, and enough points to report a question.
            WendlowUserDataManager.Data.DailyStreakData = new() { CurrentStreak = 100 };
            Wallet.Economy.AddItems([city.CityKnowledgeConfig.Create(150), city.JobItemConfigs[0].Create(3), items.Experience.Create(6)]);
            screen.InitBoosters(Wallet.Economy, WendlowManager.DataManager, city);
            // A fixed day, so the screen does not depend on when the sample is run.
            screen.SetDate(new(2030, 9, 25));
            screen.Init(type, [question], job);
            screen.Subject = type switch
            {
                QuestionType.VSQuestion => Terms.Get("Duel/Rule"),
                QuestionType.LandmarkQuestion => "Cathedral of Notre-Dame 4/10",
                _ => null,
            };
            // A job question gets no plain reward. Its three amounts come from InitJobRewards,
            // which is called for the other types as well.
            screen.InitRewards(job == null ? [items.Cash.Create(135)] : []);
            screen.InitJobRewards([.. new[] { 40, 60, 100 }.Select(items.Cash.Create)]);
            return new FlowStack(token).Push(screen);
        }
    }
}
