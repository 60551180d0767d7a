using NewKeys = Pallmere.Design.NewKeys;

namespace Pallmere.Content.World;

internal static class PuzzlesContent
{
    private const string Moving = "Moving";
    private const float Sunken = -1.2f;

    public static void AddTo(ContentBuilder content)
    {
        var objects = content.Objects;
        objects.SetKind(ZoneArchetype.WorldPuzzlePieceType, ObjectKinds.Lantern(content.Sounds.Effects));
        objects.SetKind(NewKeys.Boardwalk, ObjectKinds.Boardwalk);
        objects.Add(NewKeys.FenLantern, Lantern);
        objects.Add(NewKeys.Boardwalk, Boardwalk);
    }

    /// <summary>Creates the lantern. It turns by 90 degrees, and shines in the first of its four positions.</summary>
    private static SceneObject Lantern()
    {
        var lantern = new SceneObject("Lantern");
        var post = new SceneObject(Moving, lantern);
        var dark = TreasureModels.Lantern.Make(0);
        var lit = TreasureModels.Lantern.Make(1);
        dark.SetParent(post);
        lit.SetParent(post);
        dark.ActiveSelf = false;
        var sparks = VisualEffects.Lasting(VisualEffects.Sparkle, lit).SceneObject;
        sparks.ActiveSelf = true;
        sparks.Transform.LocalPosition = new Vector3(-0.22f, 1.3f, 0);
        var animator = Animate(lantern, 0.5f, Enumerable.Range(0, 4).Select(static quarter =>
            (new AnimatorCondition("Activity", quarter), (Movement)((pose, _) => pose.Turn(Moving, 0, 90 * quarter)))));
        animator.StateEntered += state => dark.ActiveSelf = !(lit.ActiveSelf = state.Conditions[0].Value == 0);
        return lantern.Add(new WorldPuzzlePieceView { Animator = animator }).SceneObject;
    }

    /// <summary>Creates the boardwalk. It rises from below, and characters can walk on it when it has arrived.</summary>
    private static SceneObject Boardwalk()
    {
        var kit = CrossingModels.Boardwalk;
        var boardwalk = CrossingModels.Boardwalk.Make(0);
        var deck = new SceneObject(Moving, boardwalk);
        kit.Make(1).SetParent(deck);
        var floor = SceneryPieces.Floor(
            new Vector3(kit.Width, 0, kit.Depth) * -ModelKit.CellSize / 2, kit.Width, kit.Depth, static (_, _) => true);
        floor.SetParent(deck, keepWorldPlacement: false);
        var animator = Animate(boardwalk, 0.9f,
            [(new("Solved", 0), static (pose, _) => pose.Move(Moving, 0, Sunken, 0)), (new("Solved", 1), static (_, _) => { })]);
        return boardwalk.Add(new WorldPuzzlePieceView { Animator = animator, NavMeshModifier = floor.Get<AddNavMesh>() }).SceneObject;
    }

    /// <summary>Creates an animator. A change between two poses takes the given seconds, but the first pose is set at once.</summary>
    private static Animator Animate(SceneObject piece, float seconds, IEnumerable<(AnimatorCondition When, Movement Pose)> poses)
    {
        return piece.Add(new Animator { States = [.. States("Initialize", 0), .. States("", seconds)] });

        IEnumerable<AnimatorState> States(string trigger, float fade) => poses.Select(pose => new AnimatorState
        {
            Name = $"{trigger}{pose.When.Value}", Trigger = trigger, Conditions = [pose.When], Fade = fade,
            Clip = new() { Movement = pose.Pose },
        });
    }
}
