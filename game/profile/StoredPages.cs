namespace Wendlow;

/// Reads balances out of a document as it is stored. Another machine may have written it, so nothing about its form is taken for granted.
static class StoredPages
{
    public static IEnumerable<(string TypeName, int Amount)> Items(JObject? pages, string page, string list) =>
        from item in ((pages?[page] as JObject)?[list] as JArray ?? []).OfType<JObject>()
        where item.ContainsKey("_typeName")
        select (item["_typeName"]!.ToString(), int.TryParse(item["_amount"]?.ToString(), out var amount) ? amount : 0);
}
