namespace Pallmere.Content.Farm;

/// <summary>
/// Assembles the jetty, the crane, the ferry and the ferryman. Positions are relative to the sign, which has the river behind it.
/// </summary>
internal static class FerryLanding
{
    private const float CloseUpDistance = 15;
    private const float FerrymanScale = 0.95f;

    private static readonly Vector3 Jetty = new(-2, 0, 2.9f);
    private static readonly Vector3 Crane = new(-4.1f, 0, 1.3f);
    private static readonly Vector3 Mooring = new(-0.9f, HomeLand.WaterLevel, 6.9f);
    private static readonly Vector3 Downstream = new(-30, 0, -2);

    public static FerryView Build(WorldObjectComponent signboard, SoundEffects sounds)
    {
        var landing = new SceneObject("Landing", signboard.SceneObject);
        Put(FerryModels.Jetty.Make(), landing, Jetty);
        var crane = Put(FerryModels.Crane.Make(), landing, Crane);
        crane.Transform.LocalRotation = Rotation.Euler(0, 60, 0);
        var mooring = Put(new SceneObject("Mooring"), landing, Mooring);
        var ferry = Put(FerryModels.Ferry.Make(), mooring, default);
        AddCloseUp(mooring);

        return landing.Add(new FerryView
        {
            Animator = ferry.Add(new FerryAnimatorView
            {
                FarAway = Downstream,
                DepartureSound = sounds.BoatLeaves,
                SetUnderSteam = isSailing => ferry.Get<Machinery>()!.IsWorking = isSailing,
            }),
            BoatCaptainAnimator = AddFerryman(ferry),
            Hull = MakeClickable(ferry, signboard),
            SetCraneWorking = isLoading => crane.Get<Machinery>()!.IsWorking = isLoading,
            Crates = [.. FerryModels.CratePlaces.Select(place => AddCrate(ferry, place))],
        });
    }

    private static ClickableObject MakeClickable(SceneObject ferry, WorldObjectComponent signboard)
    {
        var hull = new SceneObject("Hull", ferry) { Layer = Layers.Find(RayCastService.ClickableLayerName) };
        hull.Add(new ModelCollider { Model = ferry, Box = default });
        return hull.Add(new ClickableObject { WorldObject = signboard, ShakeFeedbackTime = 0 });
    }

    private static BoatCharacterAnimatorView AddFerryman(SceneObject ferry)
    {
        var onDeck = new Vector3(-2.45f, 0.62f, -0.3f);
        var man = Put(Humans.Person(Villagers.Ferris), ferry, onDeck);
        man.Transform.LocalScale = new Vector3(FerrymanScale);
        man.Transform.LocalRotation = Rotation.Euler(0, 180, 0);
        return man.Add(new BoatCharacterAnimatorView
        {
            Animator = man.Get<Animator>()!, OnDeck = onDeck, OnJetty = Jetty + new Vector3(-0.7f, 0.14f, -0.9f) - Mooring,
        });
    }

    private static FerryCrate AddCrate(SceneObject ferry, Vector3 place)
    {
        var anchor = Put(new SceneObject("Crate marks") { ActiveSelf = false }, ferry, place + new Vector3(0, 1, 0));
        var marks = Enumerable.Range(0, FerryView.MaxRequestsPerCrate)
            .Select(static i => new Vector3(0.26f * (i - 1), -0.3f, -0.52f))
            .ToArray();
        return new FerryCrate(
            anchor,
            Open: Put(FerryModels.Crate.Make(0), ferry, place),
            Lid: Put(FerryModels.Crate.Make(1), ferry, place),
            CompleteTick: Mark(
                "Crate star", new Vector3(0, 0.2f, 0), static s => s.Paint(Palette.Gold).Star(default, 0.3f, 0.14f, 5, 0.1f)),
            FillSlots: [.. marks.Select(at => Mark("Crate slot", at, static s => s.Paint(Palette.Daisy).Disc(default, 0.12f, 0.03f, 10)))],
            FillSlotTicks: [.. marks.Select(at => Mark("Crate tick", at, static s => s.Paint(Palette.Teal).Ball(default, 0.09f)))]);

        SceneObject Mark(string name, Vector3 at, Func<Sculptor, Sculptor> shape) =>
            Put(Kinds.Thing(name, () => shape(new Sculptor().Glow(0.3f)), isOnGround: false), anchor, at);
    }

    /// <summary>
    /// Adds the close-up. It shows the ferry from the side, with the middle crate in the middle and space for the bubbles above it.
    /// </summary>
    private static void AddCloseUp(SceneObject mooring)
    {
        var look = Rotation.Euler(24, 0, 0);
        var eye = new SceneObject("Close-up", mooring) { ActiveSelf = false };
        var aim = FerryModels.CratePlaces[1] + new Vector3(0, 1, 0);
        eye.Add(new WorldAnchor { Offset = aim - look.Rotate(Vector3.UnitZ) * CloseUpDistance, Rotation = look });
        mooring.Add(new ActionCameraView { Camera = eye.Add<VirtualCamera>(), ObjectCullingDistance = CloseUpDistance / 2 });
    }

    private static SceneObject Put(SceneObject thing, SceneObject parent, Vector3 place)
    {
        thing.SetParent(parent, keepWorldPlacement: false);
        thing.Transform.LocalPosition = place;
        return thing;
    }
}
