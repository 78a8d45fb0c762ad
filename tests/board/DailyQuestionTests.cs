/*
 * Follows the question of the day from its marker on the board to the streak that an answer earns.
 * Each test calls `Sit` first and then `Unlock`, since the marker is hidden until the feature is
 * owned and refreshed. After that the tests move the marker or set the date by hand, and answer
 * through the screen as a player would.
 */
using Tests.Streak;
using Wendlow;

namespace Tests.Board;

public sealed class DailyQuestionTests : StreakPlay
{
    static int Marker => Table.DailyQuestion.CurrentTileData!.PosIndex;

    [Fact]
    public void The_marker_flees_from_a_passer_by_and_goes_when_its_question_is_answered()
    {
        Sit();
        Assert.Equal((false, false), (Table.DailyQuestion.Shown, Table.DailyQuizCards.Shown));
        Unlock();
        // The piece starts on 0 and moves by 2, so it passes the marker on 1. The marker must then
        // be one to six tiles ahead of the piece, on 3 to 8.
        Table.DailyQuestion.CurrentTileData!.PosIndex = 1;
        Finish(Controller.MovePlayer(default, 2, moveCamera: true));
        Assert.InRange(Marker, 3, 8);

        // The marker stands on a question tile: its own question comes first, then that of the day.
        Table.DailyQuestion.CurrentTileData!.PosIndex = 4;
        var jump = Controller.GoToTileWithDailyQuestion(Controller.Home, default);
        AnswerRight();
        // The first question must be gone before the next answer is given, or that answer could
        // strike the old view.
        Loop.StepUntil(() => Owned("QuestionStreak") == 1 && !SeesQuestion);
        AnswerRight();
        Player.WaitFor("Daily streak");
        CloseScreen();
        Finish(jump);
        Assert.Equal((1, 2), (WendlowUserDataManager.GetDailyStreak()!.CurrentStreak, Owned("QuestionStreak")));
        Assert.Equal((false, true), (Table.DailyQuestion.Shown, Table.DailyQuizCards.Shown));
        var told = Reported().Single(it => it.Name == "Answered_Daily_question");
        // The report gives the streak as 0, although it stands at 1 once the answer has been
        // counted.
        Assert.Equal(("1", "1", "0"), (told["Today"], told["Correct"], told["Streak"]));

        Controller.ClearDailyStreakData();
        Assert.True(Table.DailyQuestion.Shown);
    }

    [Fact]
    public void A_click_on_the_marker_says_that_the_question_of_the_day_waits_there()
    {
        Sit();
        Unlock();
        Player.Tap(BoardCamera.Instance!.MainCamera.ToCanvas(Table.DailyQuestion.WorldPosition + new Vector3(0, Pawn.Height / 2, 0))!.Value);
        Player.WaitFor("The question of the day is here.");
    }

    [Fact]
    public void The_marker_stays_on_its_tile_while_she_looks_at_the_map_and_when_something_new_is_unlocked()
    {
        Sit();
        Unlock();
        var place = Marker;
        // Both ways of refreshing are repeated, so that a marker which moves only now and then is
        // caught too.
        for (var i = 0; i < 3; i++)
        {
            Finish(HomeScreen.LoadVisitedBoard(WendlowManager.Cities[0]));
            Assert.Equal(place, Marker);
            HomeScreen.ForceRefreshDaily();
            Assert.Equal(place, Marker);
        }
    }

    [Fact]
    public void A_day_that_is_made_up_for_pays_nothing_and_today_still_begins_a_streak()
    {
        Sit();
        Unlock();
        // An answer for three days ago opens no popup, adds nothing to the question streak and
        // leaves the marker standing. The date must be set back to today before today's question
        // can be answered.
        Answer(DeviceClock.Local.AddDays(-3));
        Assert.Equal((false, 0, true), (Controller.OpenDailyPopup, Owned("QuestionStreak"), Table.DailyQuestion.Shown));
        Controller.SetDailyQuestionDate(DeviceClock.Local, frozen: false);
        AnswerToday(expectedStreak: 1);
        Assert.Equal((true, 1), (Controller.OpenDailyPopup, WendlowUserDataManager.GetDailyStreak()!.CurrentStreak));

        void Answer(DateTime day)
        {
            Controller.SetDailyQuestionDate(day, frozen: false);
            var asking = Ask(QuestionType.DailyQuestion);
            AnswerRight();
            Finish(asking);
        }
    }

    void Unlock()
    {
        Controller.Assets.Items.DailyStreakUnlock.AlwaysOwned = true;
        Finish(Controller.RefreshDailyQuestion(null));
    }
}
