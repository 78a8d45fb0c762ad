namespace Wendlow.Server;

/// Reads what clients send, up to a size that no honest call reaches.
static class Bodies
{
    const int Largest = 8 << 20;

    public static async Task<ReadOnlyMemory<byte>> Read(HttpRequest request)
    {
        var body = new MemoryStream((int)Math.Clamp(request.ContentLength ?? 0, 0, Largest));
        var part = new byte[16384];
        for (int read; (read = await request.Body.ReadAsync(part)) > 0;)
        {
            if (body.Length + read > Largest) throw new Refusal(Refused.Unreadable, "the body is too large");
            body.Write(part, 0, read);
        }
        return body.GetBuffer().AsMemory(0, (int)body.Length);
    }
}
