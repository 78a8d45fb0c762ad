/*
 * Estimates how long a journey takes and what it earns by playing it with random numbers instead
 * of the real game. Travel and CashOfADie call Visit for one city after another; Visit throws the
 * die until all help is paid for, and Throw acts on the tile reached. Time, cash, points, shields
 * and unlocked tiles carry over between cities, while Visit resets the rest of a city's progress.
 * Prices and rewards are looked up by _order, the zero-based position in the journey, which Visit
 * raises only at its end. An instance is good for one journey.
 */
using Newtonsoft.Json.Linq;
using Wendlow.Content;

namespace Tests;

/// Plays a simplified journey from the content files: throws, answers three questions in four right, helps and flies on.
sealed class SimulatedTraveller(GameContent content, int seed)
{
    static readonly Wendlow.QuestionDifficultyMapping Difficulties = new();
    static readonly int[] FirstThrows = [.. Wendlow.TutorialAssets.FirstDiceRolls];

    /// <summary>
    /// Each random choice draws from this one generator, so a seed gives the same journey again.
    /// Adding or moving a draw changes the results of all seeds.
    /// </summary>
    readonly Random _luck = new(seed);
    readonly HashSet<string> _unlocked = [];
    double _seconds;
    int _cash = 100, _shields = 1, _points, _levels;

    City _city = content.Cities[0];
    int _order, _place, _throwsWithoutSight, _asked, _knowledge, _knowledgeTier, _sights, _sightProgress;
    int[] _jobs = [];

    /// The minutes that each city takes.
    public double[] Travel()
    {
        _seconds = 45;
        return [.. content.Cities.Select(city =>
        {
            // The first city starts from 0 and so includes the 45 seconds set above. This must be
            // read before Visit, which raises _order.
            var before = _order == 0 ? 0 : _seconds;
            Visit(city);
            _seconds += 35;
            return (_seconds - before) / 60;
        })];
    }

    /// What a die earns, on average, for one who has finished this city of the journey and plays on there.
    public double CashOfADie(int order, int throws)
    {
        // Order counts from 0, so an order of 2 visits three cities.
        foreach (var city in content.Cities.Take(order + 1))
            Visit(city);
        // Visit has moved _order on to the next city. It is set back so that the throws are paid
        // at the rates of the city just finished.
        _order = order;
        var before = _cash;
        for (var i = 0; i < throws; i++)
            Throw(Dots());
        return (double)(_cash - before) / throws;
    }

    /// <summary>
    /// Returns when each step of each local is paid for. Sights, jobs and questions are not
    /// required; they only bring in the cash.
    /// </summary>
    void Visit(City city)
    {
        _city = city;
        _place = 0;
        _asked = 0;
        _knowledge = 0;
        _knowledgeTier = 0;
        _sights = 0;
        _sightProgress = 0;
        _jobs = new int[city.Jobs.Count];
        var helped = 0;
        var costs = Costs();
        for (var round = 0; helped < costs.Length; round++)
        {
            // The first city begins with the fixed throws of the tutorial. They bypass Dots, so
            // the count of throws without a sight does not rise on them.
            Throw(_order == 0 && round < FirstThrows.Length ? FirstThrows[round] : Dots());
            // In three of ten rounds the traveller plays on without looking at the costs, so she
            // does not help at the first possible moment each time.
            if (_luck.NextDouble() < 0.3 || _cash < costs[helped])
                continue;
            _seconds += 9;
            // Pays for as many steps as the cash allows. With 250 in hand and steps of 100 each,
            // two are taken and 50 is left.
            for (; helped < costs.Length && _cash >= costs[helped]; helped++)
            {
                _cash -= costs[helped];
                _seconds += 2;
                Score("LocalStep");
            }
        }
        _order++;
    }

    // What helping everybody costs: all steps of one local, then those of the next.
    int[] Costs()
    {
        // Has to be called while _order still stands for the city being visited, since both the
        // table and the scale depend on it.
        var steps = content.Settings["CityEconomy"][_order == 0 ? "OnboardingHelpCityCosts" : "HelpCityCosts"]!;
        return [.. _city.Locals.SelectMany(_ => steps.Select(it => (int)it["Amount"]! * Scale("LocalsCashScale")))];
    }

    // After a dry spell the die leads to the next sight or newspaper.
    int Dots()
    {
        // The first six calls are plain throws. The seventh has a chance of 10%, the eighth of
        // 20%, and the sixteenth is certain. Newspapers are no aim in the first city, where Throw
        // ignores them.
        if (++_throwsWithoutSight > 6 && _luck.NextDouble() < (_throwsWithoutSight - 6) * 0.1)
        {
            // The count starts again even if no such tile lies within six steps; the throw is then
            // an ordinary one.
            _throwsWithoutSight = 0;
            for (var dots = 1; dots <= 6; dots++)
                if (Tile(_place + dots) == "Landmark" || (Tile(_place + dots) == "Newspaper" && _order > 0))
                    return dots;
        }
        return _luck.Next(1, 7);
    }

    /// <summary>
    /// The place grows without limit within a city, and the remainder brings it round the board.
    /// </summary>
    string Tile(int place) => content.Boards.Main[place % content.Boards.Main.Count];

    void Throw(int dots)
    {
        _place += dots;
        _seconds += 3.5 + 0.15 * dots;
        Earn("RewardPerJump", dots);
        switch (Tile(_place))
        {
            case "Question": AskCity(); break;
            case "Landmark": _throwsWithoutSight = 0; Sight(); break;
            case "Newspaper" when _order > 0: _throwsWithoutSight = 0; Work(); break;
            case "Shield": _shields = Math.Min(3, _shields + 1); break;
            case "Chance" when _unlocked.Contains("ChanceTileUnlock"): Draw(); break;
            case "Spinner" when _unlocked.Contains("SpinnerTileUnlock"): _seconds += 6; _cash += _luck.Next(10, 100); break;
        }
    }

    /// <summary>
    /// Three of four answers are right at once. A shield buys a second try and is spent whether or
    /// not that succeeds, so the chance with a shield is 0.75 + 0.25 * 0.85, about 96%.
    /// </summary>
    bool Answer(double seconds)
    {
        _seconds += seconds;
        if (_luck.NextDouble() < 0.75)
            return true;
        if (_shields == 0)
            return false;
        _shields--;
        return _luck.NextDouble() < 0.85;
    }

    void AskCity()
    {
        var turns = Difficulties.GetQuestionDifficulties(_knowledgeTier, cityConfig: null);
        // Wrong answers also move on to the next difficulty; the list starts over at its end.
        var difficulty = turns[_asked++ % turns.Count].ToString();
        if (!Answer(11))
            return;
        Earn("CityQuestionReward" + difficulty);
        Score(difficulty + "Questions");
        _knowledge += (int)content.Settings["KnowledgeTierIncrease"][difficulty]!;
        var goals = content.Settings["KnowledgeTierGoals"];
        // Cities beyond the last row of goals use that row. It is a loop because one answer may
        // pass several goals, and each tier has to score. The tier ends at 3.
        while (_knowledgeTier < 3 && _knowledge >= (int)goals[Math.Min(_order, goals.Count() - 1)]![$"TierGoal{_knowledgeTier + 1}"]!)
            Score($"CityKnowledge{++_knowledgeTier}");
    }

    void AskWorld()
    {
        if (!Answer(11))
            return;
        Earn("WorldQuestionReward");
        Score("WorldQuestions");
    }

    void Sight()
    {
        if (_sights == _city.Landmarks.Count)
        {
            AskWorld();
            return;
        }
        _seconds += _sightProgress == 0 ? 24 : 14;
        // Each third tile is a checkpoint: tile 3 pays entry 0, tile 6 entry 1. A wrong answer
        // ends the visit, and the next one resumes behind the last checkpoint, so failing on tile
        // 5 means starting again from 4.
        for (var tile = _sightProgress + 1; tile < content.Boards.Landmark.Count; tile++)
        {
            if (!Answer(13))
                return;
            if (tile % 3 != 0)
                continue;
            Earn("LandmarkCheckpointRewards", 1, tile / 3 - 1);
            _sightProgress = tile;
        }
        _sights++;
        _sightProgress = 0;
        Score("LandmarkCompleted");
    }

    void Work()
    {
        var open = Enumerable.Range(0, _jobs.Length).Where(it => _jobs[it] < 10).ToArray();
        if (open.Length == 0)
        {
            AskWorld();
            return;
        }
        var job = open[_luck.Next(open.Length)];
        _seconds += 15;
        // Three wrong answers end the shift. Rewards come at 4, 7 and 10, which integer division
        // turns into entries 0, 1 and 2. Progress is kept only there: one who stops at 9 goes back
        // to 7.
        for (int done = _jobs[job], patience = 3; done < 10 && patience > 0;)
        {
            if (!Answer(9))
                patience--;
            else if (++done is 4 or 7 or 10)
                Earn("JobCheckpointRewards", 1, (_jobs[job] = done) / 3 - 1);
        }
        if (_jobs[job] == 10)
            Score("JobCompleted");
    }

    void Draw()
    {
        _seconds += 6;
        var cards = content.Chance.Where(it => it.City is null || it.City == _city.Id).ToArray();
        var reward = cards[_luck.Next(cards.Length)].Reward;
        // A card may take cash away, but never below zero. Cards with other rewards cost time and
        // change nothing else.
        if (reward.ItemTypeName == "Cash")
            _cash = Math.Max(0, _cash + reward.Amount * Scale("CashScale"));
    }

    /// <summary>
    /// Some settings hold one reward and others a list. The entry picks from a list and must be
    /// left out for a single reward.
    /// </summary>
    void Earn(string what, int times = 1, int? entry = null)
    {
        var line = content.Settings["CityEconomy"][what]!;
        _cash += (int)(entry is { } at ? line[at]! : line)["Amount"]! * times * Scale("CashScale");
    }

    /// <summary>
    /// The table needs a number for each city of the journey, as ElementAt throws beyond its end.
    /// </summary>
    int Scale(string table) => content.Settings[table].Value<JArray>()!.Values<int>().ElementAt(_order);

    void Score(string what)
    {
        _points += (int)content.Settings["ToplistScore"]["ScorePer" + what]!;
        // One score can reach several levels, and each pays out once because _levels only grows.
        // The names collected here open the Chance and Spinner tiles in Throw. Cash from a level
        // is not scaled.
        for (; _levels < content.Levels.Count && content.Levels[_levels].Goal <= _points; _levels++)
        {
            _seconds += 9;
            _unlocked.UnionWith(content.Levels[_levels].Rewards.Select(it => it.ItemTypeName));
            _cash += content.Levels[_levels].Rewards.Where(it => it.ItemTypeName == "Cash").Sum(it => it.Amount);
        }
    }
}
