namespace Engine;

partial class MeshBuilder
{
    /// A copy whose triangles are cut `cuts` times into four, so that flat faces can curve.
    public MeshBuilder Finer(int cuts = 2)
    {
        var finer = new MeshBuilder();
        for (var i = 0; i < _corners.Count; i += 3)
            Cut(_corners[i], _corners[i + 1], _corners[i + 2], cuts);
        return finer;

        void Cut(Vertex a, Vertex b, Vertex c, int left)
        {
            if (left == 0)
            {
                finer.Triangle(a, b, c);
                return;
            }
            var ab = Between(a, b);
            var bc = Between(b, c);
            var ca = Between(c, a);
            Cut(a, ab, ca, left - 1);
            Cut(ab, b, bc, left - 1);
            Cut(ca, bc, c, left - 1);
            Cut(ab, bc, ca, left - 1);
        }

        static Vertex Between(Vertex a, Vertex b) => a with { Place = (a.Place + b.Place) / 2, Normal = (a.Normal + b.Normal) / 2, Uv = (a.Uv + b.Uv) / 2 };
    }
}
