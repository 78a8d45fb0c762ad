namespace Wendlow.Server;

/// Knows the creators whom a player can support, and notes the purchases made in their name.
sealed class CreatorApi(GameContent content, Documents documents, TimeProvider clock)
{
    /// By the id of the transaction, so that a repeated report counts once.
    public const string Purchases = "creator_purchases";

    const int LongestId = 200, MostPurchases = 10_000;

    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["validate_code.php"] = form => new(new { CreatorOf(form).Name }),
        ["transaction.php"] = Note,
    };

    Creator CreatorOf(Form form) =>
        content.Creators.FirstOrDefault(it => it.Word == Code.Plain(form.Text("code"))) ?? throw new Refusal(Refused.NotFound, "no such creator");

    Reply Note(Form form)
    {
        if (form.Text("transaction_id") is not { Length: > 0 and <= LongestId } id)
            throw new Refusal(Refused.Unreadable, "the transaction has no proper id");
        var purchase = form.Pick("game", "sandbox", "test", "platform", "sku", "item_name", "price", "currency");
        purchase["code"] = CreatorOf(form).Word;
        purchase["time"] = clock.GetUtcNow().ToUnixTimeSeconds();
        return documents.Together<Reply>(() =>
        {
            if (documents.Get(Purchases, id) != null)
                return new(0);
            form.Adds(Purchases, MostPurchases);
            documents.Put(Purchases, id, purchase);
            documents.KeepNewest(Purchases, MostPurchases);
            return new(0);
        });
    }
}
