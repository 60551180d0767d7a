namespace Pallmere.Engine.Scenes;

/// <summary>Keeps what was destroyed during a frame intact until the frame ends.</summary>
internal static class Graveyard
{
    private static readonly List<EngineObject> Doomed = [];

    public static void Add(EngineObject subject) => Doomed.Add(subject);

    public static void Clear()
    {
        // The hooks of destroyed objects may destroy others.
        for (var i = 0; i < Doomed.Count; i++)
        {
            if (Doomed[i] is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else
                ((Component)Doomed[i]).DestroyNow();
        }

        Doomed.Clear();
    }
}
