/*
 * Builds the fair on the farm, with a gateway and three stalls whose entrances lead to three
 * events. Build places the event area and gives its view one template, BuildStalls, for both the
 * old and the new empty area. BuildStalls makes each stall from its kit, sets the stalls in a
 * shallow arc and adds the entrances. The kits hold only the model, so CornMazeLand can also put
 * up MazeStall as mere scenery. They share Stall for the counter, cloth and roof.
 */
namespace Pallmere.Content.Events;

using static Palette;

/// <summary>Creates a stall for each of the three events that are entered from the farm.</summary>
public static class FairGround
{
    /// <summary>The middle of the fair, relative to the corner of the farm's grid.</summary>
    private static readonly Vector3 Middle = new(44, 0, -0.4f);

    public static ModelKit ChestStall { get; } = ModelKit.Of(5, 4, static () => Stall(Plum)
        .Put(TreasureModels.GoldenChest.Shape(1), new(-0.35f, 0.75f, -0.4f), 10, 0.6f)
        .Put(ChestEventModels.FireflyJar.Shape(0), new(0.55f, 0.75f, -0.4f), 0, 0.45f));

    public static ModelKit TileStall { get; } = ModelKit.Of(5, 4, static () => Stall(Moss)
        .Lumps(new(-0.45f, 0.8f, -0.4f), 0.22f, 5, 0.13f, Bark, Chestnut)
        .Lumps(new(0.45f, 0.8f, -0.4f), 0.22f, 5, 0.12f, Rust, Amber)
        .Paint(Timber).Rod(new(1.05f, 0, -0.85f), new(0.95f, 1.5f, -0.7f), 0.03f)
        .Paint(Iron).Box(new(0.95f, 1.5f, -0.7f), new(0.4f, 0.14f, 0.05f)));

    public static ModelKit MazeStall { get; } = ModelKit.Of(5, 4, static () => Stall(Carrot)
        .Times(5, static (s, i) => s.Paint(Corn, Straw).Blob(new(-0.64f + i * 0.32f, 0.98f, -0.4f), new(0.09f, 0.25f, 0.09f))
            .Paint(Leaf).Post(new(-0.64f + i * 0.32f, 0.75f, -0.4f), 0.06f, 0.12f, 0.18f, 5))
        .Sack(new(0.95f, 0, -0.72f), Corn));

    public static Sculptor Gateway() => new Sculptor()
        .Twice(static s => s.Pennant(new(4.1f, 0, 0), 2.2f, Poppy).Bunting(new(4.1f, 2, 0), new(4.2f, 2, 3)).Keg(new(4, 0, 0.7f), 0.7f)
            .LampOnPost(new(4.2f, 0, 3), 2.1f, true));

    internal static SceneObject Build()
    {
        // The grid corner has two dimensions, so its Y becomes Z on the ground.
        var corner = new Vector3(HomeLand.GridCorner.X, 0, HomeLand.GridCorner.Y);
        var area = new SceneObject("Event area") { Transform = { LocalPosition = corner + Middle } };
        var stalls = new Template(BuildStalls);
        area.Add(new EventAreaView { EventArea = new SceneObject("Plot", area), EmptyEventAreaOld = stalls, EmptyEventAreaNew = stalls });
        return area;
    }

    private static SceneObject BuildStalls()
    {
        var fair = new SceneObject("Fair ground");
        Place(Kinds.Thing("Fair gateway", Gateway), new(0, 0, -2.9f), 0);
        AddStall(TileStall, -2.65f, -12, static click => new EventAreaTileEventStageEntranceView { ClickableObject = click });
        AddStall(ChestStall, 0, 0, static click => new OpenUiChestEventView { ClickableObject = click });
        AddStall(MazeStall, 2.65f, 12, static click => new EventAreaMazeEventStageEntranceView { ClickableObject = click });
        return fair;

        void AddStall(ModelKit kit, float x, float turn, Func<ClickableObject, EventEntranceView> entrance)
        {
            // The outer stalls stand closer to the gateway than the middle one: at x = 2.65, z is
            // 1 - 0.318 = 0.682 instead of 1.
            var stall = Place(kit.Make(), new(x, 0, 1 - MathF.Abs(x) * 0.12f), turn);
            var door = new SceneObject("Entrance", stall) { Layer = WorldLayers.Clickable };
            // The centre is at half the height, so the box starts at the ground.
            door.Add(new BoxCollider { Center = new(0, 1.1f, 0), Size = new(2.2f, 2.2f, 1.6f) });
            // The inner Add runs first, so the entrance view gets a ClickableObject that is
            // already on the door. Feedback goes to the stall's transform, because the door has no
            // model of its own.
            door.Add(entrance(door.Add(new ClickableObject { FeedbackTransform = stall.Transform })));
        }

        SceneObject Place(SceneObject thing, Vector3 place, float turn)
        {
            thing.SetParent(fair, keepWorldPlacement: false);
            thing.Transform.LocalPosition = place;
            thing.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
            return thing;
        }
    }

    /// <summary>
    /// The counter is 0.68 high and its cloth 0.07, so goods belong at y = 0.75. The even ones of
    /// the seven roof strips have the colour of the cloth, which makes both outer strips match it.
    /// </summary>
    private static Sculptor Stall(Color cloth) => new Sculptor()
        .Paint(Timber, Palette.Plank).Block(new(0, 0, -0.4f), new(1.9f, 0.68f, 0.6f))
        .Paint(cloth).Block(new(0, 0.68f, -0.4f), new(2, 0.07f, 0.7f)).Block(new(0, 0.2f, 0.68f), new(1.9f, 1.9f, 0.05f))
        .Paint(Timber)
        .Twice(static s => s.Post(new(0.98f, 0, -0.3f), 0.05f, 0.05f, 1.95f, 5).Post(new(0.98f, 0, 0.7f), 0.05f, 0.05f, 2.3f, 5))
        .Times(7, (s, i) => s.Paint(i % 2 == 0 ? cloth : Palette.Cream)
            .Plank(new(-0.93f + i * 0.31f, 2.34f, 0.8f), new(-0.93f + i * 0.31f, 1.93f, -0.4f), 0.31f, 0.05f, Vector3.UnitY)
            .Box(new(-0.93f + i * 0.31f, 1.84f, -0.4f), new(0.29f, 0.2f, 0.04f)));
}
