using System.Globalization;

namespace Wendlow;

/// The questions of a city and a difficulty that are still to come, by their numbers. The pile is kept on this machine.
sealed class QuestionDeck(long cityId, WendlowCityQuestionDifficulty difficulty)
{
    /// A question that is put back returns after so many others. A smaller pile takes it at the end.
    const int SoonestReturn = 3, LatestReturn = 7, LatestReturnOfFirstOnes = 6, SmallestPile = 7;

    public string Key { get; } = string.Create(CultureInfo.InvariantCulture, $"{WendlowUserDataManager.CityQuestionsPrefName}_{cityId}_{difficulty}");

    /// The next one first.
    public List<long> Ids
    {
        get => Json.ReadWhatFits<List<long>>(Preferences.Player.Text(Key) ?? "[]") ?? [];
        set => Preferences.Player.Set(Key, Json.Write(value));
    }

    public void Remove(long questionId)
    {
        var ids = Ids;
        if (ids.RemoveAll(id => id == questionId) > 0)
            Ids = ids;
    }

    public void PutBack(long questionId)
    {
        var ids = Ids;
        var latest = difficulty == WendlowCityQuestionDifficulty.Onboarding ? LatestReturnOfFirstOnes : LatestReturn;
        ids.Insert(ids.Count < SmallestPile ? ids.Count : Game.Chance.Int(SoonestReturn, latest + 1), questionId);
        Ids = ids;
    }
}
