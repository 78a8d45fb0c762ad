namespace Engine;

/// The root of a part of the game that is opened and closed as a whole, made by a function under a name.
public sealed class Scene : Node
{
    bool _open;
    bool _closing;

    Scene(string name) => Name = name;

    static NodeTree Tree => GameLoop.Current.Nodes;

    /// Where nodes without a parent of their own belong.
    public static Scene Current
    {
        get => Tree.Current ?? (Tree.Current = OpenNow(new Scene("")));
        set => Tree.Current = value;
    }

    /// A node whose children stay when scenes close, until the run ends.
    public static Node Kept
    {
        get
        {
            if (Tree.Kept == null)
            {
                Tree.Kept = new Scene("Kept");
                Tree.Kept.Reveal();
            }
            return Tree.Kept;
        }
    }

    public static void Define(string name, Func<Node> build) => Tree.Definitions[name] = build;

    public static bool IsOpen(string name) => Named(name) != null;

    /// None when it is not open, or about to close.
    public static Scene? Named(string name) => Tree.Scenes.FirstOrDefault(scene => scene.Name == name && !scene._closing);

    /// Builds the scene; `alone` closes all others.
    public static async Task<Scene> Open(string name, bool alone = false)
    {
        if (!Tree.Definitions.TryGetValue(name, out var build))
            throw new ArgumentException($"There is no scene \"{name}\".");
        while (Tree.Scenes.Any(scene => scene.Name == name && scene._closing))
            await Game.NextFrame();
        if (alone)
            foreach (var other in Tree.Scenes.ToArray())
                other.Close().Forget();
        var scene = new Scene(name);
        scene.Add(build());
        Tree.Scenes.Add(scene);
        if (alone || Tree.Current == null)
            Tree.Current = scene;
        scene.Reveal();
        return scene;
    }

    public static Node? Tagged(string tag) => Find(node => node.Shown && node.Tag == tag);

    public static T? Tagged<T>(string tag, bool hidden = true) where T : class =>
        Find(node => node is T && (hidden || node.Shown) && node.Tag == tag) as T;

    public static T? First<T>(bool hidden = true) where T : class => Find(node => node is T && (hidden || node.Shown)) as T;

    /// Of all scenes, shown or not.
    public static IEnumerable<T> All<T>() where T : class => Tree.Roots.SelectMany(scene => scene.FindAll<T>());

    void Reveal()
    {
        _open = true;
        FollowParent();
    }

    public async Task Close()
    {
        if (_closing)
            return;
        _closing = true;
        Destroy();
        // It leaves the tree after the waits for the end of the frame: whoever waits for this shall find it gone.
        await Game.EndOfFrame();
        await Game.NextFrame();
    }

    private protected override bool ParentShown => _open;

    protected override void Destroyed()
    {
        Tree.Scenes.Remove(this);
        if (Tree.Current == this)
            Tree.Current = Tree.Scenes.LastOrDefault();
    }

    static Scene OpenNow(Scene scene)
    {
        Tree.Scenes.Add(scene);
        scene.Reveal();
        return scene;
    }

    /// The first node of all open scenes that passes the test, hidden or not.
    public static Node? Find(Predicate<Node> test)
    {
        foreach (var root in Tree.Roots)
            if (Find(root, test) is { } found)
                return found;
        return null;
    }

    static Node? Find(Node node, Predicate<Node> test)
    {
        if (!node.Alive)
            return null;
        if (test(node))
            return node;
        foreach (var child in node.ChildSpan)
            if (Find(child, test) is { } found)
                return found;
        return null;
    }
}
