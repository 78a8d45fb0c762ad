namespace Wendlow.Server;

/// A collection whose documents are all of one class.
sealed class Shelf<T>(Documents documents, string collection, JsonSerializerOptions? written = null) where T : class
{
    public T? Get(string id) => documents.Get(collection, id)?.Deserialize<T>(Json.Plain);

    public void Put(string id, T record) => documents.Put(collection, id, (JsonObject)JsonSerializer.SerializeToNode(record, written ?? Json.Plain)!);

    public void Delete(string id) => documents.Delete(collection, id);

    public List<T> Find(Search search) => documents.Find(search).ConvertAll(it => it.Deserialize<T>(Json.Plain)!);

    public List<T> Having(string field, string text)
    {
        var search = new Search(collection);
        search.Is(field, text);
        return Find(search);
    }

    /// The criterion is written as in a query: a value, or "$lt 5".
    public List<T> Meeting(string field, object criterion)
    {
        var search = new Search(collection);
        search.Meets(field, JsonSerializer.SerializeToElement(criterion));
        return Find(search);
    }

    public void DeleteAll(string field, string text)
    {
        var search = new Search(collection);
        search.Is(field, text);
        // An answer holds only so many rows.
        while (documents.Find(search) is { Count: > 0 } found)
            foreach (var document in found)
                Delete((string)document["_id"]!);
    }
}
