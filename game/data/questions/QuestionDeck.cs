namespace Wendlow;

/// The questions of a city and a difficulty that are still to come, by their numbers. The pile is kept on this machine.
sealed class QuestionDeck(long cityId, WendlowCityQuestionDifficulty difficulty)
{
    /// A question that was answered wrong comes back after so many others.
    const int SoonestReturn = 3, LatestReturn = 7;

    readonly string _key = $"CityQuestions_{cityId}_{difficulty}";

    public List<long> Ids
    {
        get => Json.ReadWhatFits<List<long>>(Preferences.Player.Text(_key) ?? "[]") ?? [];
        set => Preferences.Player.Set(_key, Json.Write(value));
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
        ids.Insert(ids.Count < LatestReturn ? ids.Count : Game.Chance.Int(SoonestReturn, LatestReturn + 1), questionId);
        Ids = ids;
    }
}
