using Newtonsoft.Json;

namespace Tallymar;

/// The plain item, and the base of most others. The names of its members in JSON are stored with every player.
[JsonObject(MemberSerialization.OptIn)]
public class CurrencyItem : IEconomyItem
{
    public CurrencyItem()
    {
    }

    public CurrencyItem(int amount, string typeName)
    {
        Amount = amount;
        TypeName = typeName;
    }

    [JsonProperty("_amount", Order = -3)] public int Amount { get; set; }
    [JsonProperty("_typeName", Order = -2), ItemConfigPopup] public string TypeName { get; private set; } = "";

    public void SetTypeName(string typeName) => TypeName = typeName;

    public virtual IEconomyItem Copy() => (IEconomyItem)MemberwiseClone();

    public override string ToString() => $"{Amount} {TypeName}";
}
