/*
 * Plays one throw of 4 and one right answer in the whole game, saves, begins again and checks that
 * the counters kept their values, zeros included.
 */
using Tests.Startup;

namespace Tests.Economies;

public sealed class QuestsInPlayTests : WholeGame
{
    [Fact]
    public void A_throw_and_a_right_answer_are_counted_for_good()
    {
        BeginAtHome();
        Roll(4);
        AnswerRight();
        Player.WaitFor("Roll");
        RoundOver();
        SaveAndBegin();
        Player.WaitFor("Roll");
        string[] counters = ["RollDice", "DiceTotal", "RolledFour", "RolledSix", "PassGo", "CityQuestions", "QuestionStreak"];
        Assert.Equal([1, 4, 1, 0, 0, 1, 1], counters.Select(name => Owned(name + "Tracker")));
    }
}
