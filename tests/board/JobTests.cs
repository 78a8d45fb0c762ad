/*
 * Drives the job calls that a newspaper tile starts, from the ringing phone through the questions
 * to the wages. LastOpenJob first puts her in a city with a known number of open jobs. Then Visit
 * lands the piece on a newspaper, or a test rolls there, and JobCalls waits until a job can be
 * taken. Answer gives right answers, after which a test lets time run out, restarts the game or
 * inspects the screen. Progress is read back as the owned amount of the job's item.
 */
using Tallymar;
using Wendlow;

namespace Tests.Board;

public sealed class JobTests : BoardPlay
{
    /// <summary>
    /// Looked up through the current city at each use, so after LastOpenJob has changed the city it
    /// gives the jobs of the new one.
    /// </summary>
    static IReadOnlyList<JobItemConfig> Jobs => Controller.CurrentCityConfig.JobItemConfigs;
    static JobSearchView Search => Scene.First<JobSearchView>()!;
    /// <summary>
    /// Collected afresh from the tile pool at each use, so tiles that UpdateBoard has replaced do
    /// not linger in a test.
    /// </summary>
    static BoardGameTileView[] Newspapers =>
        [.. Table.TilePool.GetItemViews().OfType<BoardGameTileView>().Where(tile => tile.TileType == BoardGameTileType.Newspaper)];

    // Checkpoints lie at the steps 4, 7 and 10.
    [Theory]
    [InlineData(0, 3, 0, 0)]
    [InlineData(0, 5, 4, 1)]
    [InlineData(4, 3, 7, 1)]
    [InlineData(0, 10, 10, 3)]
    public void A_job_ends_at_the_last_checkpoint_and_pays_those_that_were_reached(int before, int right, int after, int wages)
    {
        // The checkpoint decides the result, not the count of answers: 5 right from step 0 reach
        // step 5 and fall back to 4, with one wage. 3 right from step 4 reach 7 exactly, also one
        // wage, since checkpoint 4 lay behind her at the start.
        var job = LastOpenJob(before);

        var visit = StartJob();
        Answer(right);
        // A visit that reaches step 10 may end by itself. In the other cases nobody answers any
        // more, so the offer of a second chance appears once time has run out.
        Loop.StepUntil(() => visit.IsCompleted || Player.Sees("Second chance"), limit: 200, what: "three questions to run out of time");
        if (!visit.IsCompleted)
        {
            // Whoever is asked to pay sees the wages that she has already, and they come only once.
            Player.WaitFor($"{Owned("Cash")}");
            GiveUp();
            var wage = $"+{Controller.CurrentCityConfig.JobQuestionRewards[0].GetEconomyItem().Amount}";
            // Waits for whichever comes first, a wage rising again or the end of the visit. The
            // next assertion then fails if the wage was shown a second time.
            Loop.StepUntil(() => Player.Sees(wage) || visit.IsCompleted);
            Assert.True(visit.IsCompleted);
        }
        Finish(visit);

        Assert.Equal(after, Owned(job.TypeName));
        // One gain is recorded for each checkpoint passed, so the run from 0 to 10 must leave
        // three entries.
        Assert.Equal(wages, Gains("Cash").Count(gain => gain.StartsWith("Job Questions")));
        Assert.Equal(after == 10 ? ["Job Completed 5"] : [], Gains("Dice").Where(gain => gain.StartsWith("Job")));
        Assert.Equal(after == 10, WendlowUserDataManager.IsJobCompleted(job.Id));
        // The job under test is the only open one, so finishing it leaves no work in the city and
        // turns the newspapers over.
        Assert.All(Newspapers, paper => Assert.Equal(after == 10, paper.Flipped));
        Assert.All(Newspapers, paper => Assert.Equal(10, paper.FindAll<CardItemView>().Count()));
        // Neither the job's progress nor the cash may stay held back once the visit has ended,
        // whichever way it ended.
        Assert.All(new IItemFactory[] { job, Controller.Assets.Items.Cash }, type => Assert.False(Wallet.Economy.IsHeldBack(type)));
    }

    [Fact]
    public void A_checkpoint_is_kept_when_the_game_is_closed_right_after_its_answer()
    {
        var job = LastOpenJob(4).TypeName;
        // Three answers from step 4 reach step 7, the second checkpoint, so the wage is the one at
        // index 1.
        var wage = Controller.CurrentCityConfig.JobQuestionRewards[1].GetEconomyItem().Amount;
        var cash = Owned("Cash");

        // The visit is left unfinished on purpose: the restart comes while it is still under way.
        StartJob().Forget();
        Answer(3);
        SaveAndBegin();
        Player.WaitFor("Roll");

        Assert.Equal((7, cash + wage), (Owned(job), Owned("Cash")));
    }

    [Fact]
    public void The_same_job_calls_again_after_a_restart_until_she_has_done_or_lost_it()
    {
        // Three jobs are open, so meeting the same one after each restart cannot come from a lack
        // of others.
        LastOpenJob(4, open: 3);
        Roll(Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Newspaper));
        JobCalls();
        var job = Calling();
        SaveAndBegin();
        JobCalls();
        Assert.Equal(job, Calling());
        Player.Tap(Search.StartJobButton);
        // One right answer neither finishes nor loses the job, so the call must survive this
        // restart as well.
        Answer(1);
        SaveAndBegin();
        JobCalls();
        Assert.Equal(job, Calling());

        Player.Tap(Search.StartJobButton);
        // Once time has run out the job counts as lost, even though she has not replied to the
        // offer. After the restart the home screen must stay on top with no call.
        Loop.StepUntil(() => Player.Sees("Second chance"), limit: 300);
        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Wait(3);
        Assert.Equal(HomeScreen, TopScreen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_hurries_the_call_and_the_clock_is_right_afterwards(bool cancelled)
    {
        LastOpenJob(0);
        using var closing = new CancellationTokenSource();
        // The call is pushed on a flow of its own, so that its token can be cancelled without
        // ending the rest of the game.
        var search = Controller.JobSearchViewController.Push(new FlowStack(closing.Token), closing.Token);
        Loop.StepUntil(() => Scene.First<FastForward>() != null, what: "the call");

        Player.Tap(Vector2.Zero);
        // The click speeds up the whole game's clock, not just the call. A call that ends without
        // restoring it, by cancelling or by running out, would leave everything five times too
        // fast.
        Assert.Equal(5, Game.Speed);
        if (cancelled)
            closing.Cancel();
        Loop.StepUntil(() => cancelled ? search.IsCompleted : Search.StartJobButton.Usable, what: "the end of the call");

        Assert.Equal(1, Game.Speed);
    }

    [Fact]
    public void The_explanation_closes_by_its_button_any_click_and_the_back_key_and_the_call_goes_on()
    {
        LastOpenJob(0);
        var visit = Visit();
        // Each way must close the explanation without touching what lies below: a click on a job
        // row or on the button itself counts only as closing.
        Action[] ways =
        [
            () => Player.Tap(Search.InfoButton),
            () => Player.Tap(Search.InfoView),
            () => Player.Tap(Search.SpawnedJobs[^1]),
            () => Player.Strike(Key.Escape),
            () =>
            {
                Player.Wait(1);
                Player.Strike(Key.Space);
                Player.Wait(0.1f);
            },
        ];
        foreach (var close in ways)
        {
            Player.Tap(Search.InfoButton);
            Assert.True(Search.InfoView.Active);
            close();
            Assert.False(Search.InfoView.Active);
        }

        // With no explanation open, the back key must not end the visit either.
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.True(Search.StartJobButton.Usable);
        Assert.False(visit.IsCompleted);
    }

    [Fact]
    public void The_light_stops_on_the_open_job_also_after_another_call_for_a_film()
    {
        LastOpenJob(7);
        var films = Owned("CallAgainAd");
        Visit().Forget();
        Assert.Equal([Search.SpawnedJobs[^1]], Search.SpawnedJobs.Where(row => row.IsCalling));
        // The row above is a finished job with all three checkpoints. The open one stands at 7 and
        // has passed two.
        Assert.Equal([JobSearchItemView.Checkpoints.THREE, JobSearchItemView.Checkpoints.TWO], Search.SpawnedJobs.TakeLast(2).Select(row => row.Passed));

        Player.Tap(Search.AdCallAgainButton);
        // The button is still usable from the first call. Without waiting for the choice to close
        // first, the next wait would be over at once and the old call would be checked.
        Loop.StepUntil(() => !Search.SelectedJobCG.Interactive, what: "the next call");
        Loop.StepUntil(() => Search.StartJobButton.Usable, what: "the end of the call");

        Assert.Equal(films - 1, Owned("CallAgainAd"));
        Assert.Equal([Search.SpawnedJobs[^1]], Search.SpawnedJobs.Where(row => row.IsCalling));
    }

    [Fact]
    public void A_film_brings_another_job_if_there_is_one()
    {
        LastOpenJob(0, open: 2);
        Visit().Forget();
        // With two open jobs each new call has to switch to the other one, and three calls in a
        // row make a lucky switch unlikely to hide a repeat.
        for (var calls = 0; calls < 3; calls++)
        {
            var before = Search.SpawnedJobs.Single(row => row.IsCalling);
            Player.Tap(Search.AdCallAgainButton);
            Loop.StepUntil(() => !Search.SelectedJobCG.Interactive, what: "the next call");
            Loop.StepUntil(() => Search.StartJobButton.Usable, what: "the end of the call");
            Assert.NotEqual(before, Search.SpawnedJobs.Single(row => row.IsCalling));
        }
    }

    [Fact]
    public void The_tokens_of_a_chosen_job_are_kept_singly_and_know_their_job_after_a_restart()
    {
        Sit();
        var screen = Controller.Assets.Jobs.ChooseJobScreen;
        Finish(screen.Init(Wallet.Economy, Controller.CurrentCityConfig));
        var choosing = new FlowStack(Game.RunToken).Push(screen);
        Player.WaitFor("Paris News");
        Player.Wait(1);
        var choice = Scene.First<ChooseJobView>()!.Choices.GetItemViews()[1];
        var job = choice.Item!.TypeName;

        Player.Tap(choice.Button!);
        Finish(choosing);
        // The screen was opened directly and not by the game, so the test itself hands the chosen
        // item to the wallet.
        Wallet.Economy.AddItem(Result(choosing)!);
        SaveAndBegin();
        Player.WaitFor("Roll");

        var tokens = Wallet.Economy.GetTransactor<TileDropTransactor>().GetAllItems().Cast<TileDropItem>();
        // Three tokens of amount 1 are expected, not one of amount 3, and each carries the type
        // name of its job through the save.
        Assert.Equal([(1, job), (1, job), (1, job)], tokens.Select(token => (token.Amount, token.ConnectedItem!)));
    }

    [Fact]
    public void The_card_that_shows_her_progress_in_a_job_tells_of_nothing_else()
    {
        var name = LastOpenJob(7).Name;
        var visit = StartJob();
        Answer(3);
        Loop.StepUntil(() => Scene.First<JobTileInfoItemView>(hidden: false) != null);
        Player.Wait(1);
        // Texts without a letter, such as bare numbers, are left out. Of the visible rest only the
        // job's name may remain.
        var card = Scene.First<JobTileInfoItemView>()!.FindAll<Label>(hidden: false).Select(label => label.Text).Where(text => text.Any(char.IsLetter));
        Assert.Equal(name, Assert.Single(card));
        Finish(visit);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1422, 800)]
    public void The_step_that_flies_to_the_bar_covers_no_words_about_the_checkpoint(int width, int height)
    {
        Loop.Resize(new(width, height));
        LastOpenJob(3);
        // One answer from step 3 reaches the checkpoint at 4, so the headline and the flying step
        // are on the screen together.
        StartJob().Forget();
        Answer(1);
        Loop.StepUntil(() => Scene.First<CollectableEconomyItemView>() != null);
        Player.Wait(0.5f);
        var step = Scene.First<CollectableEconomyItemView>()!;
        var (words, place) = (Scene.First<HeadlineBand>(hidden: false)!.Title.Box, step.IconImage.Box);
        var (wordsBefore, placeBefore) = (Look(words), Look(place));
        // Hiding the step shows what it covered. The words must look the same without it, while
        // its own place must change, which proves that it was really drawn when the first picture
        // was taken.
        step.Active = false;
        Assert.Equal(wordsBefore, Look(words));
        Assert.NotEqual(placeBefore, Look(place));
    }

    [Fact]
    public void Who_clicks_a_tab_while_the_wages_fly_gets_there()
    {
        LastOpenJob(7);
        // Rolls instead of calling the tile's effects directly, so that the visit runs inside the
        // home screen's own round. The answers go from 7 to 10 and finish the job.
        Roll(Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Newspaper));
        JobCalls();
        Player.Tap(Search.StartJobButton);
        Answer(3);
        Loop.StepUntil(() => TopScreen == HomeScreen);
        Player.Wait(1);
        Player.Tap(HomeScreen.GetView().TabBar.GetTabButton(HomeView.LocalsPage).Box.Center);
        Loop.StepUntil(() => HomeScreen.CurrentController == HomeScreen.LocalsTab, limit: 20);
    }

    static string? Calling() => Controller.JobSearchViewController.Saved.CallingJob;

    /// <summary>
    /// Reading the result of an unfinished task would block the thread that has to drive the game,
    /// so finish the task first.
    /// </summary>
    static T Result<T>(Task<T> ended) => ended.Result;

    /// The colours at some points of a part of the window.
    static SKColor[] Look(Rect part)
    {
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        // Samples a grid of 20 by 20 points: i = 45 gives column 5 and row 2, a quarter of the
        // width and a tenth of the height from the part's origin.
        var points = Enumerable.Range(0, 400).Select(i => Canvas.ToScreen(new(part.X + part.Width * (i % 20) / 20, part.Y + part.Height * (i / 20) / 20)));
        // Screen points count upwards and bitmap rows downwards, so the row is taken from the
        // bitmap's height.
        return [.. points.Select(point => pixels.GetPixel((int)point.X, pixels.Height - (int)point.Y))];
    }

    /// She is back in the first city, where all jobs are done but the last, or the last few.
    JobItemConfig LastOpenJob(int progress, int open = 1)
    {
        Sit();
        Journey.AddBoardToSaveData(WendlowManager.Cities[1], setIsNewCity: false, clearDrawnCities: true);
        WendlowUserDataManager.CurrentCityId = Controller.CurrentCityConfig.CityId;
        // Amount 10 marks a job as done. With open = 3 the two jobs before the last get nothing
        // and stay at zero, and only the last gets the given progress.
        Wallet.Economy.AddItems([.. Jobs.SkipLast(open).Select(job => job.Create(10)), Jobs[^1].Create(progress)]);
        Controller.Assets.Quests.JobsCompletedTracker.TriggerQuests(Jobs.Count - open);
        Controller.Assets.Quests.CitiesTravelledToTracker.TriggerQuests();
        ClaimLevels();
        // The board is rebuilt last, because its tiles depend on the city and the job items set
        // above.
        Finish(Controller.UpdateBoard());
        return Jobs[^1];
    }

    /// <summary>
    /// Returns while the visit is still running, with a job on the line. The caller finishes or
    /// forgets the task.
    /// </summary>
    Task Visit()
    {
        Piece.PosIndex = Newspapers[0].GetItem()!.PosIndex;
        var visit = Controller.PlayTileEffects(1, Controller.Home, default);
        JobCalls();
        return visit;
    }

    void JobCalls() => Loop.StepUntil(() => Scene.First<JobSearchView>()?.StartJobButton.Usable == true, what: "a job on the line");

    Task StartJob()
    {
        var visit = Visit();
        Player.Tap(Search.StartJobButton);
        return visit;
    }

    void Answer(int right)
    {
        for (var i = 0; i < right; i++)
        {
            // The view may exist before its answers can be touched, so each round waits for an
            // answer that takes clicks.
            Loop.StepUntil(() => Scene.First<QuestionView>()?.AnswerViews.Any(answer => answer.Touchable) == true, what: "open answers");
            AnswerRight(after: 0.5f);
        }
    }
}
