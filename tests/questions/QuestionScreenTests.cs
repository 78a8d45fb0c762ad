/*
 * Plays the question screen through its real views: it taps, strikes keys and lets time pass, then
 * looks at the rewards and the economy. The constructor builds assets, an economy with one city
 * and one job, and the static managers that the screen uses. Ask and Work prepare the one shared
 * screen and push it, which gives a task that ends with the earned items. Answer and OpenAnswers
 * step the loop until answers can be touched, and Result steps it until that task is done. A task
 * that is not yet done therefore means that the question is still open.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Questions;

public sealed class QuestionScreenTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly Assets _assets = new() { Content = GameContent.Shipped };
    readonly Economy _economy;
    readonly CityConfig _paris = Cities.BareCity.Of(new() { Id = 1, LocationId = 1, Name = "Paris", CountryCode = "FR" });

    readonly JobItemConfig _job = new(new() { Id = 7, Name = "Boatman" }, 10, []);

    public QuestionScreenTests()
    {
        _player = new(_loop);
        _assets.Content.UseTextsAndSettings();
        _assets.MakeAll();
        WendlowManager.DataManager = new(new("http://localhost/"));
        var injector = _assets.Items.MakeEconomy(new SavePages(() => new(), () => { }), () => new(2030, 5, 1));
        // The knowledge of the city and the job have to be added before the dependencies are
        // resolved and the economy is taken, because the tests create and count both as items.
        injector.AddItemConfigs([_paris.CityKnowledgeConfig, _job]);
        injector.ResolveDependenciesAsync(default).GetAwaiter().GetResult();
        _economy = injector.Economy;
        var items = _assets.Items;
        EconomyManager.Instance.Init(_economy, items.Cash, items.Experience, items.CollectVisuals, items.CostVisuals);
        // A fired player gets no offer to pay and go on, except in the test that sets this
        // controller again.
        Screen.JobPlayOnViewController = null;
    }

    QuestionViewController Screen => _assets.Questions.QuestionScreen;

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData("Seine", 60, 300)]
    [InlineData("Loire", 0, 0)]
    public void A_right_answer_earns_its_reward_and_teaches_about_the_city(string answer, int cash, int knowledge)
    {
        var asked = Ask(QuestionType.CityQuestion, _assets.Items.Cash.Create(60), River());
        Answer(answer);
        // A wrong answer gives an empty list, whose sum is 0, so both rows can share this check.
        Assert.Equal(cash, Result(asked).Sum(item => item.Amount));
        Assert.Equal(knowledge, Owned(_paris.CityKnowledgeConfig));
    }

    [Fact]
    public void Clicks_that_were_meant_for_the_board_are_no_answer()
    {
        Ask(QuestionType.CityQuestion, _assets.Items.Cash.Create(60), River()).Forget();
        _loop.StepUntil(() => Scene.First<QuestionView>() is { AnswerViews.Count: 4 });
        var last = Scene.First<QuestionView>()!.AnswerViews[^1];
        // Her hand is on its way, and not at rest under the answer that comes.
        for (var i = 0; !last.Touchable; i++)
            _player.MoveTo(last.Box.Center + new Vector2(i % 2 * 10, 0));
        // These clicks are 0.3 seconds apart and none may count. The one after the loop follows
        // 0.3 + 0.6 = 0.9 seconds of rest and must count, so the same click on the same spot
        // differs only in the pause before it.
        for (var i = 0; i < 4; i++)
        {
            Click();
            _player.Wait(0.3f);
        }
        Assert.False(last.Attempted);
        _player.Wait(0.6f);
        Click();
        _player.Wait(0.5f);
        Assert.True(last.Attempted);

        void Click()
        {
            _player.Press(last.Box.Center);
            _player.Release();
        }
    }

    [Fact]
    public void The_title_has_made_room_for_the_balances_when_the_screen_leaves()
    {
        var asked = Ask(QuestionType.StarDestinationQuestion, _assets.Items.Cash.Create(60), River());
        Answer("Loire");
        var view = Scene.First<QuestionView>()!;
        var title = view.FindAll<Ribbon>().First(ribbon => ribbon.Text == "Far away");
        Assert.Equal(1, title.Alpha);
        // Stops at the first step at which the view is no longer showed, so the title must have
        // faded by then and not some time later.
        _loop.StepUntil(() => !view.Showed);
        Assert.Equal(0, title.Alpha);
        Result(asked);
    }

    [Theory]
    [InlineData("1", "True", true)]
    [InlineData("0", "True", false)]
    [InlineData("0", "False", true)]
    public void A_statement_is_true_or_false(string truth, string answer, bool right)
    {
        // The alternative "1" makes True the right answer and "0" makes False the right one. The
        // text of the wrong alternative does not matter here, and "?" is not among the answers
        // that are tapped.
        var asked = Ask(QuestionType.LandmarkQuestion, _assets.Items.Cash.Create(0),
            new WendlowQuestion { Question = "Paris is old.", CorrectAlternative = truth, WrongAlternative1 = "?" });
        Answer(answer);
        // A reward of nothing still tells that the answer was right.
        Assert.Equal(right, Result(asked).Count > 0);
    }

    /// <summary>
    /// With two ordinary shields and one extra, the ordinary one is spent first, which leaves 1 and
    /// 1. Without ordinary ones an extra is spent, which leaves 0 and 1. In both rows a shield is
    /// left over when the second mistake ends the question.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 1, 1)]
    [InlineData(0, 2, 0, 1)]
    public void One_shield_forgives_one_answer_of_a_question(int shields, int extraShields, int shieldsLeft, int extraShieldsLeft)
    {
        var items = _assets.Items.ShieldItemConfig;
        var extra = _assets.Items.NoCapShieldItemConfig;
        _economy.AddItems([items.Create(shields), extra.Create(extraShields)]);
        var asked = Ask(QuestionType.CityQuestion, _assets.Items.Cash.Create(60), River());
        Answer("Loire");
        _player.Wait(2);
        // The shield has taken the first mistake, so the question is still open and waits for
        // another answer.
        Assert.False(asked.IsCompleted);

        Answer("Rhône");
        Assert.Empty(Result(asked));
        Assert.Equal((shieldsLeft, extraShieldsLeft), (Owned(items), Owned(extra)));
    }

    [Theory]
    [InlineData(QuestionType.CityQuestion, 4)]
    [InlineData(QuestionType.DailyQuestion, 8)]
    public void The_time_for_an_answer_ends(QuestionType type, float seconds)
    {
        // Both limits are set in both rows. A question that took the limit of the other kind would
        // end at the wrong second, 4 in place of 8 or the reverse.
        foreach (var (key, value) in new[] { ("QuestionTimerEnabled", "1"), ("QuestionTimer", "4"), ("QuestionTimerDaily", "8") })
            Preferences.Device.Set("RemoteConfigOverride_" + key, value);
        var asked = Ask(type, _assets.Items.Cash.Create(60), River());
        // The first figure of the countdown marks its start. Half a second before the limit, at
        // 3.5 of 4 seconds, the time must not yet be up.
        _player.WaitFor(((int)seconds).ToString());
        _player.Wait(seconds - 0.5f);
        Assert.False(_player.Sees("Time's up!"));
        _player.WaitFor("Time's up!");
        Assert.Empty(Result(asked));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1422, 800)]
    public void Who_loses_a_job_still_sees_which_answer_was_right(int width, int height)
    {
        _loop.Resize(new(width, height));
        Work(2, River(), River()).Forget();
        // Three mistakes cost her the job. Each answer is sought anew, because a mistake in a job
        // leads on to another question.
        foreach (var answer in (string[])["Loire", "Loire", "Loire"])
            Answer(answer);
        _player.WaitFor("You're fired!");
        var screen = Scene.First<QuestionView>()!;
        var headline = screen.FindAll<HeadlineBand>(hidden: false).Single().Title;
        // Checked in an upright and in a wide window, since the places of the headline and the
        // answers may differ between them.
        Assert.All(screen.AnswerViews, answer => Assert.False(answer.Box.Meets(headline.Box)));
    }

    [Fact]
    public void Several_questions_follow_each_other_and_pay_together()
    {
        var asked = Ask(QuestionType.VSQuestion, _assets.Items.Cash.Create(10), River(),
            new WendlowQuestion { CorrectAlternative = "1", WrongAlternative1 = "0" }, River());
        Answer("Seine");
        Answer("True");
        Answer("Garonne");
        // Two right answers at 10 each come back as one item of 20. The mistake at the end adds
        // nothing and does not take away what was earned before.
        Assert.Equal(20, Assert.Single(Result(asked)).Amount);
    }

    // Checkpoints lie at the steps 4, 7 and 10. `earned` is the cash, if any, and the step at which she goes on.
    [Theory]
    [InlineData(2, "Seine Seine Loire Loire Loire", "40 4")]
    [InlineData(4, "Seine Loire Loire Seine Loire", "4")]
    [InlineData(9, "Loire Seine", "100 10")]
    public void A_job_lasts_until_its_tenth_step_or_the_third_mistake_and_keeps_what_lies_behind_a_checkpoint(int done, string answers, string earned)
    {
        // From step 2 two right answers reach the checkpoint at 4 and its 40, which the three
        // mistakes cannot undo. From step 4 two right answers lead to 6, but the third mistake
        // takes her back to 4, and no new checkpoint means no cash. From step 9 one mistake is
        // borne, and the right answer reaches 10 and its 100.
        var worked = Work(done, River(), River());
        foreach (var answer in answers.Split(' '))
            Answer(answer);
        Assert.Equal(earned, string.Join(' ', Result(worked).Select(item => item.Amount)));
    }

    [Fact]
    public void Who_has_come_to_know_a_city_better_gets_another_name_once()
    {
        _economy.AddItem(_paris.CityKnowledgeConfig.Create(300));
        var asked = Ask(QuestionType.CityQuestion, _assets.Items.Cash.Create(60), River());
        Answer("Seine");
        _player.WaitFor("Sightseer");
        _player.WaitFor("Tourist");
        _player.Tap("Continue");
        Assert.Single(Result(asked));

        // She began with 300, and each right answer to this question adds 300. The first brought
        // the new name, and the second must pay without announcing a name again.
        asked = Ask(QuestionType.CityQuestion, _assets.Items.Cash.Create(60), River());
        Answer("Seine");
        Assert.Single(Result(asked));
        Assert.Null(Scene.First<KnowledgeLevelUpView>());
    }

    [Fact]
    public void The_way_to_the_next_rank_is_counted_as_in_the_passport()
    {
        var knowledge = _paris.CityKnowledgeConfig;
        var bar = Scene.Current.Add(new KnowledgeTieredEconomyItemView());
        bar.Init(_economy, knowledge);
        foreach (var goal in knowledge.TierGoals.Select(it => (int)it))
        {
            _economy.UpdateItem(knowledge.Create(goal - 10));
            _player.Wait(2);
            // The amount is counted from zero and not from the goal before. For a goal of 100 the
            // bar would have to read 90 out of 100, whatever the earlier goals were.
            Assert.Equal((goal - 10).OutOf(goal), bar.AmountText!.Text);
        }
    }

    [Theory]
    [InlineData(QuestionType.LandmarkQuestion, "Landmark", Key.A)]
    [InlineData(QuestionType.VSQuestion, "Duel", Key.One)]
    [InlineData(QuestionType.DailyQuestion, "Question of the day", Key.A)]
    [InlineData(QuestionType.AttackQuestion, "Raid", Key.One)]
    [InlineData(QuestionType.StarDestinationQuestion, "Far away", Key.A)]
    [InlineData(QuestionType.WorldQuestion, "World question", Key.One)]
    public void Each_kind_says_what_it_is_and_is_answered_by_a_letter_or_a_number(QuestionType type, string header, Key firstKey)
    {
        var asked = Ask(type, _assets.Items.Cash.Create(60), River());
        // The right answer is looked up by its text, as its place decides which key has to be
        // struck.
        var right = OpenAnswers().First(answer => answer.Text == "Seine");
        _player.WaitFor(header);
        Assert.Equal(type is QuestionType.VSQuestion or QuestionType.AttackQuestion, _player.Sees("Medium"));
        // A key that comes too early was meant for something else.
        _player.Strike(firstKey + (right.Index + 1) % 4);
        // The key struck just before belongs to a wrong answer. Had it counted, the reward below
        // would be missing. After a second the keys are heard.
        _player.Wait(1);
        // The keys follow one another in the enum, so the index of an answer can be added to the
        // first: index 2 gives C or Three.
        _player.Strike(firstKey + right.Index);

        Assert.Equal(60, Assert.Single(Result(asked)).Amount);
        // The kinds listed above pay cash but teach nothing about the city, unlike a city
        // question.
        Assert.Equal(0, Owned(_paris.CityKnowledgeConfig));
    }

    [Theory]
    [InlineData("Seine", 0, "100 10")]
    [InlineData("Loire", 0, "")]
    [InlineData("Loire", 1, "")]
    public void A_tap_in_the_last_moment_and_the_end_of_the_time_are_one_outcome(string answer, int shields, string earned)
    {
        LimitTime(2);
        _economy.AddItem(_assets.Items.ShieldItemConfig.Create(shields));
        var worked = Work(9, River(), new() { Question = "Second", CorrectAlternative = "1" }, new() { Question = "Third", CorrectAlternative = "1" });
        OpenAnswers();
        // The tap comes about 0.15 seconds before the limit of 2 seconds, so the time would run
        // out while the answer is still being dealt with.
        _player.Wait(1.85f);
        Answer(answer);

        if (earned != "")
            Assert.Equal(earned, string.Join(' ', Result(worked).Select(item => item.Amount)));
        else
        {
            // If the tap and the end of the time both counted, two questions would be used up and
            // the third would be asked. A shield in her possession must not change that.
            _player.WaitFor("Second");
            Assert.Equal(["True", "False"], OpenAnswers().Select(it => it.Text));
            Assert.Equal("Second", Screen.CurrentQuestion.Question);
        }
    }

    [Theory]
    [InlineData(QuestionViewController.BombBooster, 2)]
    [InlineData(QuestionViewController.RedoBooster, 4)]
    public void A_question_takes_one_booster(string type, int answersLeft)
    {
        var booster = _economy.GetFactory(type)!;
        _economy.AddItem(booster.Create(2));
        var asked = Ask(QuestionType.CityQuestion, _assets.Items.Cash.Create(60), River());
        OpenAnswers();
        // Used twice in a row without waiting. The second use must take nothing, so one of the two
        // boosters is left.
        Screen.BoosterUsed(booster.Create(1)).Forget();
        Screen.BoosterUsed(booster.Create(1)).Forget();

        Assert.Equal((1, answersLeft), (Owned(booster), OpenAnswers().Count));
        // After this booster a mistake is forgiven, so she answers wrongly first and is still paid
        // for the right answer that follows.
        if (type == QuestionViewController.RedoBooster)
            Answer("Loire");
        Answer("Seine");
        Assert.Single(Result(asked));
    }

    [Fact]
    public void The_row_counts_both_kinds_of_shields()
    {
        _economy.AddItem(_assets.Items.ShieldItemConfig.Create(2));
        Ask(QuestionType.VSQuestion, _assets.Items.Cash.Create(60), River()).Forget();
        OpenAnswers();
        // Added while the row is already on the screen, so its figure has to follow the economy: 2
        // ordinary and 3 extra shields make 5.
        _economy.AddItem(_assets.Items.NoCapShieldItemConfig.Create(3));

        Assert.Equal("5", Scene.First<BoosterItemView>()!.AmountText!.Text);
    }

    [Fact]
    public void A_fired_player_who_pays_goes_on_with_a_happy_boss()
    {
        Screen.JobPlayOnViewController = _assets.PlayOn.JobPlayOn;
        _economy.AddItem(_assets.Items.Cash.Create(100));
        // One question is enough for all the answers below, because a job goes on asking beyond
        // the end of its list.
        var worked = Work(8, River());
        for (var i = 0; i < 3; i++)
            Answer("Loire");
        _player.WaitFor("Second chance");
        _player.Wait(0.5f);
        _player.Tap("100");
        // Two more mistakes do not get her fired, which shows that the count of mistakes began
        // anew when she paid. The two right answers then lead from step 8 to 10.
        foreach (var answer in "Loire Loire Seine Seine".Split(' '))
            Answer(answer);

        // The last item of the result is the job, and its amount is the step she has reached.
        Assert.Equal(10, Result(worked)[^1].Amount);
        Assert.Equal(1, Screen.PlayOnBoughtAmount);
    }

    [Fact]
    public void The_card_of_a_job_goes_behind_the_others_and_they_move_up()
    {
        var pile = Scene.Current.Add(new CardStack([Icons.Cash], 10));
        var cards = pile.GetCurrentCards(10);
        var mover = new MoveItemToCamera(Scene.Current.Add(new Camera()));
        mover.MoveToCamera(cards, 0.8f, 0.05f).Forget();
        Screen.Init(pile, cards, mover, null);
        Work(0, River(), new() { Question = "Second", CorrectAlternative = "1" }).Forget();

        Answer("Seine");
        _player.WaitFor("Second");
        OpenAnswers();

        // The card that is asked has stepped out in front of the pile.
        Vector3[] places = [mover.Offsets[^1], Vector3.Zero, .. mover.Offsets.Skip(1).SkipLast(1)];
        // The first card has gone to the last offset. The second would lie at the first offset,
        // but is asked and stands at zero. Each one behind has moved up by one, so the card with
        // index 2 lies at offset 1 and the one with index 9 at offset 8.
        Assert.All(cards.Index(), card => Assert.InRange(Vector3.Distance(card.Item.Position, places[card.Index]), 0, 0.001f));
    }

    static WendlowQuestion River() => new()
    {
        Question = "Which river flows through Paris?",
        Difficulty = WendlowCityQuestionDifficulty.Medium,
        CorrectAlternative = "Seine",
        WrongAlternative1 = "Loire",
        WrongAlternative2 = "Rhône",
        WrongAlternative3 = "Garonne",
    };

    /// <summary>
    /// The screen is the same object for each question, so boosters, questions and rewards are set
    /// again before it is pushed. A test can call this a second time once the first task has ended.
    /// </summary>
    Task<List<IEconomyItem>> Ask(QuestionType type, IEconomyItem reward, params WendlowQuestion[] questions)
    {
        Screen.InitBoosters(_economy, WendlowManager.DataManager, _paris);
        Screen.Init(type, questions, null);
        Screen.InitRewards([reward]);
        return new FlowStack(Game.RunToken).Push(Screen);
    }

    /// <summary>
    /// The amount of the job item is the step from which she begins. It is added to what she owns,
    /// so a second call in one test would start further on. The three rewards belong to the three
    /// checkpoints in their order.
    /// </summary>
    Task<List<IEconomyItem>> Work(int done, params WendlowQuestion[] questions)
    {
        _economy.AddItem(_job.Create(done));
        Screen.InitBoosters(_economy, WendlowManager.DataManager, _paris);
        Screen.Init(QuestionType.JobQuestion, questions, _job);
        Screen.InitJobRewards([.. new[] { 40, 60, 100 }.Select(_assets.Items.Cash.Create)]);
        return new FlowStack(Game.RunToken).Push(Screen);
    }

    static void LimitTime(int seconds) => Preferences.Device.Set("RemoteConfigOverride_QuestionTimer", seconds.ToString());

    /// <summary>
    /// Waits until at least one answer can be touched and leaves out the others. This is why two
    /// are counted after a bomb.
    /// </summary>
    IReadOnlyList<AnswerItemView> OpenAnswers()
    {
        _loop.StepUntil(() => Scene.First<QuestionView>()?.AnswerViews.Any(it => it.Touchable) == true);
        return [.. Scene.First<QuestionView>()!.AnswerViews.Where(it => it.Touchable)];
    }

    /// Taps an answer as soon as it can be chosen.
    void Answer(string text)
    {
        AnswerItemView? answer = null;
        // The view and its answers are looked up again at each step, because there may be no view
        // yet, or still the answers of the question before.
        _loop.StepUntil(() => (answer = Scene.First<QuestionView>()?.AnswerViews.FirstOrDefault(it => it.Text == text && it.Touchable)) != null);
        _player.Tap(answer!);
    }

    List<IEconomyItem> Result(Task<List<IEconomyItem>> asked)
    {
        // The task can only end while the loop runs, so it is stepped here before the result is
        // read.
        _loop.StepUntil(() => asked.IsCompleted);
        return asked.Result;
    }

    int Owned(IItemFactory type) => _economy.GetItem(type)!.Amount;
}
