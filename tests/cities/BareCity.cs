using Wendlow;

namespace Tests.Cities;

static class BareCity
{
    /// A city in which nobody lives and nothing stands.
    public static CityConfig Of(LocationBackendData data)
    {
        data.CityColor ??= "#123456";
        var city = new CityConfig();
        city.Init(data, [], [], [], new(data, [500, 1200, 2200], [new()], new(), [], []), [],
            new("", 500, data.LocationId, "", null, default, [], [], [new()], null, null, 0), new());
        return city;
    }
}
