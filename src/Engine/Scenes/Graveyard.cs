namespace Pallmere.Engine.Scenes;

/// <summary>What was destroyed during a frame stays whole until the frame's end.</summary>
internal static class Graveyard
{
    private static readonly List<EngineObject> Doomed = [];

    public static void Add(EngineObject subject) => Doomed.Add(subject);

    public static void Clear()
    {
        // Destroyed hooks may destroy more.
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
