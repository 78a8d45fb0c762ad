using Newtonsoft.Json.Linq;
using Wendlow;

namespace Tests.Startup;

/// What others have done to her locals since she left. Her reports name each raid, and all that it has changed follows from them.
partial class SameJourney
{
    bool WasRaided(Change it, List<Change> differences)
    {
        var reports = differences.Find(other => other.Name == "BoardReports");
        var raids = (reports?.After ?? new JArray()).Skip(reports?.Before?.Count() ?? 0)
            .Select(report => report.ToObject<WendlowBoardReportData>()!.GetAttackData()!).ToList();
        var (stopped, suffered) = (raids.Count(raid => raid.Saved), raids.FindAll(raid => !raid.Saved));
        var city = WendlowUserDataManager.GetCurrentCityConfig();
        var before = Texts(it.Before);
        return it.Name switch
        {
            // Old ones are dropped once the service no longer names them.
            "SufferedRaids" => Texts(it.After).Except(before).Order().SequenceEqual(raids.Select(raid => raid.Id!).Order()),
            _ when raids.Count == 0 => false,
            "BoardReports" => raids.TrueForAll(raid => raid.PlayerId == OlvixApi.PlayerID) && Texts(it.After).Take(before.Count).SequenceEqual(before),
            "LastAttacked" => IsSinceStart((long)it.After!),
            "Lifebuoys" => AmountOf(it.After) == Math.Max(0, AmountOf(it.Before) - stopped),
            // Those without a cap go first.
            "ShieldItemConfig" or "NoCapShieldItemConfig" => AmountOf(it.After) == 0
                || differences.Where(other => other.Name.EndsWith("ShieldItemConfig")).Sum(other => AmountOf(other.Before) - AmountOf(other.After)) == stopped,
            "Cash" => AmountOf(it.After)
                == Math.Max(0, AmountOf(it.Before) - suffered.Sum(raid => raid.LossBetween(city.AttackLossMin.Amount, city.AttackLossMax.Amount))),
            "AttackedLocals" => Texts(it.After).SequenceEqual(before.Union(suffered.Select(LocalOf))),
            // Ten are remembered, and one fewer when somebody comes again.
            "RevengeUsers" => before.Concat(raids.Select(raid => raid.AttackerId!)).Reverse().Distinct().Take(it.After!.Count()).Reverse()
                .SequenceEqual(Texts(it.After)) && it.After!.Count() >= Math.Min(before.Count, 9),
            _ => false,
        };
    }

    static string LocalOf(WendlowAttackData raid) =>
        WendlowManager.Cities.First(city => city.CityId == raid.City).HelpCityPersonItemConfigs[raid.Local].TypeName;

    static List<string> Texts(JToken? list) => [.. (list as JArray ?? []).Select(it => $"{it}")];
}
