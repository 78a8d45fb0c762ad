using System.Globalization;

namespace Wendlow;

/// A start for an event that shares nothing with the others: the three numbers stand for settings of its own. Most events begin as a copy of `gate/`.
/// Despite the name it is not for players in a group: such an event derives from `PVPGameEventContent`.
public class TemplateCoolerPvpEvent : EventContent
{
    public bool Enabled { get; set; }
    public int GameEventIdPrefix { get; set; }
    public int DummyGameSpecificThing1 { get; set; }
    public int DummyGameSpecificThing2 { get; set; }
    public int DummyGameSpecificThing3 { get; set; }

    public override string EventIdPrefix() => GameEventIdPrefix.ToString(CultureInfo.InvariantCulture) + "_";
}
