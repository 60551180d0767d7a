using Pallmere.Design;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Content.Stages;

internal static class StagesContent
{
    // The lands are only created once, however often the game starts.
    private static readonly Landscape HazelGap = new HazelGapLand(), Chalkstep = new ChalkstepLand();
    private static readonly Landscape ReedlightFen = new ReedlightFenLand(), BellwetherTop = new BellwetherTopLand();

    private static readonly (Key Challenge, string Icon)[] ChallengeIcons =
    [
        (NewKeys.GrassChallenge, "grass"), (NewKeys.TreeChallenge, "axe"), (NewKeys.BushChallenge, "twigs"),
        (NewKeys.StoneChallenge, "pickaxe"), (NewKeys.ClayChallenge, "clay"), (NewKeys.BlastChallenge, "dynamite"),
        (NewKeys.ReedChallenge, "reeds"), (NewKeys.SandChallenge, "sand"), (NewKeys.DriftwoodChallenge, "wood"),
        (NewKeys.SnowChallenge, "shovel"), (NewKeys.PineChallenge, "pinecone"), (NewKeys.RootChallenge, "roots"),
    ];

    public static void AddTo(ContentBuilder content)
    {
        var songs = content.Sounds.Songs;
        var beds = content.Sounds.Beds;
        HomeScenery.AddTo(content);
        content.AddIslet(HomeStage, StageLooks.Larkfield, static land => land
            .Put(HomesteadModels.Farmhouse.UsualShape(), new(-0.5f, 0, 0.7f), 20, 0.62f).Put(Trees.Oak(), new(1.9f, 0, 0.6f), 0, 0.7f)
            .Put(Trees.Maple(2), new(-2.2f, 0, -0.3f), 0, 0.55f).Put(Trees.Bush(), new(1.5f, 0, -1.3f), 0, 0.7f)
            .Times(3, static (s, i) => s.Paint(Palette.Soil).Block(new(-0.9f + i * 0.55f, 0, -1.7f), new(0.42f, 0.07f, 0.9f))
                .Paint(Palette.Leaf, Palette.Wheat).Times(4, (t, k) => t.Post(new(-0.9f + i * 0.55f, 0.07f, -2 + k * 0.2f), 0.07f, 0.09f, 0.3f, 5))));
        content.Add(Places.HazelGap, HazelGap, songs.Journey, beds.SpringWood);
        content.Add(Places.Chalkstep, Chalkstep, songs.Terraces, beds.Quarry);
        content.Add(Places.ReedlightFen, ReedlightFen, songs.Reedlight, beds.Marsh);
        content.Add(Places.BellwetherTop, BellwetherTop, songs.Bellwether, beds.Summit);
        AddSites(content);
        foreach (var (challenge, icon) in ChallengeIcons)
            content.Assets.Add(AssetCategory.Icon, challenge, () => Icons.Find(icon)!);
    }

    /// <summary>Adds the stage of an event, with its picture for maps and buttons.</summary>
    public static void AddStage(
        this ContentBuilder content, EntityId stage, string icon, Landscape land, AudioContainer song, AudioContainer bed)
    {
        content.Add(stage, land, song, bed);
        content.Assets.Add(AssetCategory.Icon, stage, () => Icons.Find(icon)!);
    }

    /// <summary>Adds the picture of a stage for maps.</summary>
    public static void AddIslet(this ContentBuilder content, EntityId stage, StageLook look, Func<Sculptor, Sculptor> things) =>
        content.Assets.Add(AssetCategory.Ui3dPrefab, stage, () => new Template(Islet.Kit(look, things, $"{stage}").Make));

    private static void Add(this ContentBuilder content, EntityId stage, Landscape land, AudioContainer song, AudioContainer bed)
    {
        content.Sceneries.Add(
            stage, land.BuildLand, land.BuildFloor, land.BuildScenery, () => SceneryPieces.Air(song, land.Look.IsSnowy),
            SceneryPieces.Ambience(bed));
        content.AddIslet(stage, land.Look, land.Exhibit);
    }

    private static void AddSites(ContentBuilder content)
    {
        var objects = content.Objects;
        objects.SetKind(ZoneArchetype.MiniProject, ObjectKinds.Site);
        objects.SetKind(ZoneArchetype.EnergyConstructionType, ObjectKinds.EnergySite(content.Sounds.Effects));
        objects.SetKind(NewKeys.Footbridge, ObjectKinds.Bridge);
        objects.SetKind(NewKeys.BeckBridge, static subject => ObjectKinds.Built(subject, ObjectKinds.Bridge(subject)));
        objects.Add(NewKeys.Footbridge, CrossingModels.Footbridge);
        foreach (var (site, kit) in new[]
        {
            (NewKeys.FootbridgeSite, CrossingModels.Footbridge), (NewKeys.BeckBridge, CrossingModels.Footbridge),
            (NewKeys.Pergola, HazelGapModels.Pergola), (NewKeys.Channel, ChalkstepModels.Channel),
            (NewKeys.Weir, ReedlightFenModels.Weir), (NewKeys.Fold, BellwetherTopModels.Fold),
        })
        {
            objects.Add(site, kit, 0, 1, 2);
        }

        foreach (var (piece, kit) in new[]
        {
            (NewKeys.BorrowedSails, HazelGapModels.Pergola), (NewKeys.BorrowedWheel, ChalkstepModels.Channel),
            (NewKeys.BorrowedDoor, ReedlightFenModels.Weir), (NewKeys.BorrowedSail, BellwetherTopModels.Fold),
        })
        {
            objects.Add(piece, () => kit.Make(0));
        }
    }
}
