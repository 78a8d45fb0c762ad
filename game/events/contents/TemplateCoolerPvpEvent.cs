using System.Globalization;

namespace Wendlow;

/// The least that an event for a group needs: a place to start a new one from.
public class TemplateCoolerPvpEvent : EventContent
{
    public bool Enabled { get; set; }
    public int GameEventIdPrefix { get; set; }
    public int DummyGameSpecificThing1 { get; set; }
    public int DummyGameSpecificThing2 { get; set; }
    public int DummyGameSpecificThing3 { get; set; }

    public override string EventIdPrefix() => GameEventIdPrefix.ToString(CultureInfo.InvariantCulture) + "_";
}
