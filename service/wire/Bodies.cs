namespace Wendlow.Server;

/// Reads what clients send, up to a size that no honest call reaches.
static class Bodies
{
    /// Memory is taken for what has come, not for what is announced.
    public static async Task<ReadOnlyMemory<byte>> Read(HttpRequest request)
    {
        var body = new MemoryStream();
        while (true)
        {
            var part = await request.BodyReader.ReadAsync();
            var fits = body.Length + part.Buffer.Length <= Limits.LargestCall;
            if (fits)
                foreach (var piece in part.Buffer) body.Write(piece.Span);
            request.BodyReader.AdvanceTo(part.Buffer.End);
            if (!fits) throw new Refusal(Refused.Unreadable, "the body is too large");
            if (part.IsCompleted) break;
        }
        return body.GetBuffer().AsMemory(0, (int)body.Length);
    }
}
