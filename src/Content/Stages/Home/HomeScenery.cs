/*
 * Registers the pieces of the home stage's scenery and builds those that aren't made elsewhere.
 * AddTo runs first and only hands over delegates, along with two handlers that start the slow work
 * on land and meadows early. When a piece is built, Piece gives it a fresh Site that takes its
 * heights from the finished land.
 */
namespace Pallmere.Content.Stages;

/// <summary>Creates the surroundings of the farm. Everything on its grid is an entity and comes from the map of the design.</summary>
internal static class HomeScenery
{
    /// <summary>The distance from the camera at which the duck can be heard. It is only loud when the player looks at the river.</summary>
    private const float DuckEarshot = 70;

    public static void AddTo(ContentBuilder content)
    {
        // Both jobs are lazy tasks, so they run once however often they are requested. Without
        // these handlers the first use of the land or the map would start the work and block until
        // it is done. The meadows calculate heights with HomeLand.HeightAt and so needn't wait for
        // the land.
        content.Services.AssetService.OnStarted += HomeLand.BeginShaping;
        content.Services.AssetService.OnStarted += HomeMeadows.BeginPainting;
        content.Sceneries.Add(
            EntityIdConstants.HomeStage, Land, Floor, SceneryPieces.Air, SceneryPieces.Ambience(content.Sounds.Beds.Meadow),
            Piece("Shore", site => BuildShore(site, content.Sounds.Effects)), Piece("Neighbours", BuildNeighbours),
            Piece("Woods", HomeWoods.Plant), Piece("Fields", HomeFields.Lay), Piece("Horizon", HomeHorizon.Raise),
            Piece("Pond", site => site.PutAfloat(FrogPond.Build(content.Sounds.Effects), -15.6f, 5.2f, 0, 0.01f)));
    }

    /// <summary>
    /// The site is created inside the returned delegate, so each call builds a new root.
    /// </summary>
    private static Func<SceneObject> Piece(string name, Action<Site> build) => () =>
    {
        var site = new Site(new SceneObject(name), HomeLand.Middle, HomeLand.GroundAt);
        build(site);
        return site.Root;
    };

    /// <summary>
    /// Waits for the land and then for the map if the background work hasn't finished.
    /// </summary>
    private static SceneObject Land() => Meadows.Sow(HomeLand.Build(), HomeMeadows.Map);

    /// <summary>
    /// The corner's Y is the world's z. Cells on the bridge stay walkable because GroundOf tests
    /// for a road before it tests for water.
    /// </summary>
    private static SceneObject Floor() => SceneryPieces.Floor(
        new Vector3(HomeLand.GridCorner.X, 0, HomeLand.GridCorner.Y), HomeLand.Cells, HomeLand.Cells, HomeLand.IsWalkable);

    private static void BuildNeighbours(Site site)
    {
        site.Put(Kinds.Building("Cottage", () => Buildings.Cottage(Palette.Denim, Palette.Slate), new Vector3(-0.8f, 3.95f, 0.5f)), -23,
            17.5f);
        site.Put(Kinds.Plant("Log", Trees.Log), -20.5f, 13.4f, 30);
        foreach (var (x, y, turn) in new[] { (-20.5f, -17f, 70f), (-22.3f, -19.5f, 25), (-18.6f, -22, -40) })
            site.Put(Kinds.Plant("Hay bale", Yard.HayBale), x, y, turn);

        foreach (var (wings, x, y) in new[]
        {
            (Palette.Cornflower, -3.1f, -1.4f), (Palette.Corn, 5.4f, 2.6f), (Palette.Poppy, -11, -3.5f), (Palette.Daisy, -12, -16),
        })
        {
            // Put sets the position first, so the 0.9 is added to it. An assignment would lose the
            // place.
            site.Put(Folk.Butterfly(wings), x, y).Transform.LocalPosition += new Vector3(0, 0.9f, 0);
        }
    }

    private static void BuildShore(Site site, SoundEffects sounds)
    {
        site.PutAfloat(Kinds.Thing("Bridge", () => Buildings.Bridge(9)), -15.6f, 9.2f, -68 + HomeLand.Heading, 0.55f);
        site.PutAfloat(Kinds.Thing("Rowboat", Yard.Rowboat), -22.2f, -4.7f, 15, -0.1f);
        site.PutAfloat(Kinds.Thing("Sailboat", Backdrop.Sailboat), 3, 58, 0, -0.1f, 1.5f)
            .Add(new Drifter { Radius = 7, Speed = 0.35f, Bob = 0.06f });
        var drake = site.PutAfloat(Folk.Duck(), -24, -5.5f, 0, -0.02f);
        // Only this duck gets a sound; the two below are silent.
        drake.Add(sounds.NewWorldSource()).Reach = DuckEarshot;
        drake.Add(new WorldAudioSourceComponent
        {
            AudioContainer = sounds.Duck,
            Loop = true,
            PlaysAtOnce = true,
            MinTimeOut = 25,
            MaxTimeOut = 70,
        });
        foreach (var (x, y) in new[] { (-15.5f, 13.5f), (-16.8f, 14.2f) })
            site.PutAfloat(Folk.Duck(), x, y, 0, -0.02f);
        foreach (var (x, y, turn) in new[] { (-17.4f, 2.4f, 10f), (-13.6f, 16.4f, 80f), (-26.4f, -5.4f, 40f), (-19.7f, 6.5f, 120f) })
            site.PutAfloat(Kinds.Plant("Lily pads", Plants.LilyPads), x, y, turn, 0.01f);
        // The gulls form a slanting line from (-8, 52) to (4.4, 60), lifted by 9, 10.2, 11.4, 9
        // and 10.2.
        for (var i = 0; i < 5; i++)
            site.Put(Folk.Gull(), -8 + i * 3.1f, 52 + i * 2).Transform.LocalPosition += new Vector3(0, 9 + i % 3 * 1.2f, 0);
    }
}
