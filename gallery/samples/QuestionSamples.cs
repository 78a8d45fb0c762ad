/*
 * Shows the question view in its states without a real game behind it. Question fills the view
 * with texts, answers, shields and a reward, and wraps it in a Player. The Player lets the view
 * come in, pauses, and then runs the sample's own step, which sets the outcome by hand. Report
 * builds its own view and needs no Player.
 */
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// Questions as they come, and what follows from an answer.
static class QuestionSamples
{
    static readonly CityQuestionTypeData Type = new(Hues.Go, Hues.Info, Hues.Event, Hues.Gold, Hues.Mythic);

    static readonly string[] Short = ["The World's Fair", "The Olympic Games", "A royal wedding", "The first underground"];

    public static Node2D Four() => Question("For which event did this tower open in the spring of 1889?", Short);

    public static Node2D LongTexts() => Question(
        "Welches berühmte Bauwerk sollte eigentlich nur zwanzig Jahre lang stehen bleiben und wurde dann durch eine Funkanlage gerettet?",
        ["Der Eiffelturm auf dem Marsfeld im siebten Arrondissement", "Die Kathedrale Notre-Dame", "Das Riesenrad der Weltausstellung von 1900",
            "Der Triumphbogen am Ende der Champs-Élysées"]);

    public static Node2D TrueOrFalse() => Question("The Eiffel Tower was built for a world's fair.", ["True", "False"]);

    public static Node2D WithAPicture() =>
        Question("Which neighbour of France has this flag?", ["Belgium", "Germany", "Luxembourg", "Italy"], picture: "flag:be");

    /// <summary>
    /// The callback reads the clock when it runs, after the entrance, so the full 4.9 seconds are
    /// still ahead. Giving a callback also replaces the default one, which would start 13 seconds.
    /// </summary>
    public static Node2D LastSeconds() => Question("Which river flows through Paris?", Short, view => view.Card.Clock.StartTimer(Game.RealTime + 4.9, 20));

    /// <summary>
    /// Nothing compares the answers here. The first card counts as right because this step says so.
    /// </summary>
    public static Node2D Right() => Question("What is a baguette?", Short, view =>
    {
        view.Lock(view.AnswerViews[0]);
        view.AnswerViews[0].Clicked(QuestionAnswerState.Correct).Forget();
        view.Card.ShowVerdict("Correct!", Hues.Go);
        view.Celebrate("+135 cash   +400 city knowledge");
    });

    /// <summary>
    /// The third card plays the click of a wrong answer, while the first only takes on the state
    /// that reveals the right one.
    /// </summary>
    public static Node2D Wrong() => Question("What is a baguette?", Short, view =>
    {
        view.AnswerViews[2].Clicked(QuestionAnswerState.Incorrect).Forget();
        view.Lock(view.AnswerViews[0]);
        view.AnswerViews[0].SetState(QuestionAnswerState.Correct);
        view.Card.ShowVerdict("Not quite!", Hues.Alert);
    });

    public static Node2D Forgiven() => Question("What is a baguette?", Short, view => view.AnswerViews[2].SetState(QuestionAnswerState.Hidden));

    /// <summary>
    /// Turns round what Question has set up: the job bar is switched on and the streak goes from 4
    /// to 0. The bar is initialised at 6 before it moves to 7, so there is a step to show.
    /// </summary>
    public static Node2D Job() => Question("What does a bicycle chain need?", ["Oil", "Sugar", "Paint", "Water"], view =>
    {
        view.Knowledge.Active = false;
        view.Job.Active = true;
        view.Streak = 0;
        view.Job.Init(6);
        view.Job.SetBossPatience(JobBossPatience.Mad);
        view.Job.GoTo(7);
        view.Announce("Checkpoint\nreached!", default).Forget();
    });

    public static Node2D Report()
    {
        UseTexts();
        var view = new ReportQuestionView();
        view.Init("For which event did this tower open in the spring of 1889?");
        foreach (var row in view.FindAll<ReasonRow>().Where(row => row.Reason is "Spelling" or "Other"))
            row.On = true;
        return view;
    }

    static void UseTexts()
    {
    }

    /// <summary>
    /// Two answers choose the true-or-false layout, any other number the default one. Without a
    /// callback the clock starts with 13 seconds left.
    /// </summary>
    static Node2D Question(string text, string[] answers, Action<QuestionView>? then = null, string picture = "")
    {
        UseTexts();
        var view = new QuestionView { QuestionVariant = answers.Length == 2 ? QuestionVariant.TrueFalse : QuestionVariant.Default };
        view.Init("Paris");
        view.Streak = 4;
        view.Job.Active = false;
        view.Knowledge.Active = false;
        view.Shields.Init(2, 3);
        // Index pairs each answer with its position, so a card gets both its text and its place.
        view.GetQuestionAnswersItemViewPool().SetForEach(answers.Index(), (answer, card) => card.Init(answer.Item, answer.Index));
        var question = new WendlowQuestion { Question = text, ImageUrl = picture, Difficulty = WendlowCityQuestionDifficulty.Hard };
        // Not awaited, so the view is built at once and does not wait for the picture.
        question.PreloadImage(new(cacheLocally: false)).Forget();
        view.Card.Init(question, Type, Picture.Shipped("cities:1/list"));
        view.Card.InitReward(new Tallymar.CurrencyItem(135, "Cash"));
        return new Player(view, then ?? (it => it.Card.Clock.StartTimer(Game.RealTime + 13, 20)));
    }

    /// Lets the question come in, and goes on from there.
    sealed class Player(QuestionView view, Action<QuestionView> then) : Node2D
    {
        protected override void Awake() => Add(view);

        protected override void Start() => Run(async token =>
        {
            view.Enter();
            view.Card.Appear().Forget();
            view.Appear();
            // The entrance calls above are not all awaited, so this pause gives them time before
            // the callback changes the view.
            await Game.Delay(600, token);
            then(view);
        });
    }
}
