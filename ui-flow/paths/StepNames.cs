using System.Globalization;

namespace Vistrel;

/// How a child of a step is written in a stored text: by its id where that leads back to it, else by its place.
static class StepNames
{
    public static string Of(IReadOnlyList<IProgressionStep> siblings, int place) =>
        siblings.ElementAtOrDefault(place) is IIdentifiableProgressionStep { ID: { Length: > 0 } id } && !id.Contains(':') && PlaceOf(siblings, id) == place
            ? id
            : place.ToString(CultureInfo.InvariantCulture);

    /// −1 for an id that none of them has.
    public static int PlaceOf(IReadOnlyList<IProgressionStep> siblings, string name) =>
        int.TryParse(name, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var place)
            ? place
            : siblings.ToList().FindIndex(step => step is IIdentifiableProgressionStep named && named.ID == name);
}
