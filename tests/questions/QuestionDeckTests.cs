using Tests.Service;
using Wendlow;

namespace Tests.Questions;

public sealed class QuestionDeckTests : IDisposable
{
    const WendlowCityQuestionDifficulty Easy = WendlowCityQuestionDifficulty.Easy;

    readonly World _world = Task.Run(() => World.Start()).Result;
    readonly Backend.Traveller _traveller;
    CityConfig _paris = null!;

    public QuestionDeckTests()
    {
        _traveller = new Backend.Traveller(_world).Start();
        _traveller.Loop.Run(async () =>
        {
            var paris = (await _traveller.Content.GetBackendLocations())!.First(city => city.Name == "Paris");
            _paris = Cities.BareCity.Of(paris);
        });
    }

    public void Dispose()
    {
        _traveller.Dispose();
        Task.Run(async () => await _world.DisposeAsync()).Wait();
    }

    [Fact]
    public void No_question_returns_before_all_others_were_asked()
    {
        // Paris has 25 easy questions.
        var asked = Enumerable.Range(0, 25).Select(_ => Draw()).ToList();
        Assert.Equal(25, asked.Distinct().Count());
        Assert.Contains(Draw(), asked);
    }

    [Fact]
    public void What_was_answered_wrong_comes_back_soon()
    {
        var missed = Draw();
        WendlowUserDataManager.AnsweredCityQuestion(missed, _paris.CityId, correct: false, Easy);
        var others = Enumerable.Range(0, 10).Select(_ => Draw()).TakeWhile(id => id != missed).Count();
        Assert.InRange(others, 3, 7);
    }

    [Fact]
    public void Withdrawn_questions_are_passed_over()
    {
        var deck = new QuestionDeck(_paris.CityId, Easy) { Ids = [7, 8] };
        Assert.True(Draw() > 8);
        Assert.DoesNotContain(7, deck.Ids);
    }

    [Fact]
    public void Piles_full_of_withdrawn_questions_are_fetched_anew()
    {
        WendlowUserDataManager.AddGarbageQuestionIds(20, _paris.CityId);
        Assert.InRange(Draw(), 1, 9_999_999);
        Assert.Equal([24, 25, 25], WendlowUserDataManager.GetCityQuestions(_paris.CityId).Values.Select(deck => Math.Min(25, deck.Count)));
    }

    [Fact]
    public void The_first_questions_of_a_city_return_until_each_was_answered_right()
    {
        WendlowUserDataManager.CurrentCityId = _paris.CityId;
        long[] first = [Draw(), Draw()];
        WendlowUserDataManager.SetOnboardingQuestions([.. first], _paris.CityId);
        long Next()
        {
            WendlowQuestion? question = null;
            _traveller.Loop.Run(async () => question = await WendlowUserDataManager.GetOnboardingQuestion(_paris));
            return question!.QuestionId;
        }

        Assert.Equal([first[0], first[1], first[0]], new[] { Next(), Next(), Next() });
        WendlowUserDataManager.RemoveOnboardingQuestion(first[1], _paris.CityId);
        Assert.Equal([WendlowCityQuestionDifficulty.Onboarding], WendlowUserDataManager.GetNextQuestionDifficulties(_paris, 1, onboardingCategory: 5));
        WendlowUserDataManager.RemoveOnboardingQuestion(Next(), _paris.CityId);
        Assert.True(WendlowUserDataManager.CompletedOnboardingQuestions(_paris.CityId));
    }

    long Draw()
    {
        WendlowQuestion? question = null;
        _traveller.Loop.Run(async () => question = await WendlowUserDataManager.GetCityQuestion(Easy, _paris));
        return question!.QuestionId;
    }
}
