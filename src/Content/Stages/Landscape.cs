using Pallmere.Design;

namespace Pallmere.Content.Stages;

/// <summary>
/// The land of a stage that the player explores. The paths are level and follow the map of the design, and each stage defines the hills,
/// valleys and plants around them.
/// </summary>
public abstract class Landscape
{
    private const float Size = 168;
    private const float Deepest = -14;
    private const float Height = 36;
    private const int HeightResolution = 225;
    private const int WeightResolution = 337;

    private readonly WildMap _map;
    private readonly Lazy<Survey> _survey;
    private readonly Lazy<GroundPainter> _ground;
    private readonly Lazy<MicroVegetationSplatMap> _growths;

    protected Landscape(string drawing, StageLook look)
    {
        _map = new WildMap(drawing);
        Look = look;
        _survey = new(() => new Survey(_map, ShoreRounding));
        _ground = new(Shape);
        _growths = new(
            () => Meadows.Map(Size, place => Survey.At(Corner + place) is { FromWay: < 18 } spot ? Bordered(GrowthAt(spot), spot) : Growth.None));
    }

    public StageLook Look { get; }

    protected Survey Survey => _survey.Value;

    /// <summary>The height of the water, or null for a land without water.</summary>
    protected virtual float? WaterLevel => HomeLand.WaterLevel;

    /// <summary>
    /// The number of cells over which the corners of the shores are rounded. A brook that isn't wider than this would disappear.
    /// </summary>
    protected virtual int ShoreRounding => 0;

    protected virtual TerrainLayer[] Layers => Look.Layers;

    /// <summary>The footpaths, in cells.</summary>
    protected abstract Trail[] Paths { get; }

    /// <summary>The corner of the land. Most of the land is behind the map, because the camera looks in that direction.</summary>
    private Vector2 Corner => Survey.PlaceOf(new Vector2(0, 12)) - new Vector2(Size / 2);

    public SceneObject BuildLand()
    {
        var level = WaterLevel - Deepest;
        var land = SceneryPieces.Land(
            _ground.Value, new Vector3(Corner.X, Deepest, Corner.Y), level - 2 * WaterMesh.OpaqueDepth ?? float.NegativeInfinity);
        if (level is { } water)
            SceneryPieces.Flood(land, _ground.Value.Data, water, cells: 168);
        return Meadows.Sow(land, _growths.Value);
    }

    public SceneObject BuildFloor() => SceneryPieces.Floor(Vector3.Zero, _map.Width, _map.Height, _map.IsWay);

    public SceneObject BuildScenery()
    {
        var site = new Site(new SceneObject(Look.Name), Survey.Middle, GroundAt);
        Furnish(site);
        Plant(site, [.. site.Root.Children.Select(prop => prop.Transform.LocalPosition).Select(at => new Vector2(at.X, at.Z))]);
        Surround(site);
        return site.Root;
    }

    /// <summary>
    /// Adds the most typical things of this land to its picture for screens. The map shows the picture before the journey, so it gives away
    /// nothing of the story.
    /// </summary>
    public virtual Sculptor Exhibit(Sculptor islet) => islet
        .Put(Trees.Oak(), new(-1.1f, 0, 0.9f), 0, 0.8f).Put(Trees.Birch(), new(1.4f, 0, 0.9f), 0, 0.8f)
        .Put(Trees.Bush(), new(1.7f, 0, -0.8f), 0, 0.8f).Put(Plants.Rock(), new(-1.6f, 0, -1.2f), 0, 0.9f);

    protected static float Rise(float from, float to, float value) => Smoothing.Rise(from, to, value);

    /// <summary>Returns the height of the land with the water of the map cut into it.</summary>
    protected static float Banked(float height, Spot spot) =>
        float.Lerp(-1.5f, height * Rise(0, 6, spot.Shore), Rise(-1.1f, 0.6f, spot.Shore));

    protected abstract float HeightAt(Spot spot);

    /// <summary>Returns how much of the ground is bare rock or shore, from 0 to 1.</summary>
    protected abstract float BareAt(Spot spot, float height);

    protected abstract Growth GrowthAt(Spot spot);

    /// <summary>Returns what can grow at a spot beside the paths. An empty list leaves it free.</summary>
    protected abstract Flora[] FloraAt(Spot spot, float height, Random random);

    /// <summary>Adds the props. No plants grow close to them.</summary>
    protected abstract void Furnish(Site site);

    /// <summary>Adds things that don't need free space: animals, rocks, and everything in the distance.</summary>
    protected abstract void Surround(Site site);

    protected float GroundAt(Vector2 place) =>
        Deepest + _ground.Value.Data.HeightAt((place.X - Corner.X) / Size, (place.Y - Corner.Y) / Size);

    /// <summary>
    /// Returns the distance from a footpath. Only the path on which the player arrives continues beyond the map, at its near edge.
    /// </summary>
    protected virtual float FromPath(Spot spot) =>
        spot.FromWay > (spot.Cell.Y < 8 ? 30 : 1.5f)
            ? float.PositiveInfinity
            : Paths.Min(path => path.DistanceTo(spot.Cell)) * Cell.WorldSize;

    /// <summary>Places an object at a cell of the map, on the ground or at the given height.</summary>
    protected SceneObject Put(Site site, SceneObject thing, float x, float y, float turn = 0, float scale = 1, float? height = null)
    {
        var view = Survey.At(new Vector2(x, y) * Cell.WorldSize).View;
        var placed = site.Put(thing, view.X, view.Y, turn, scale).Transform;
        placed.LocalPosition = placed.LocalPosition with { Y = height ?? placed.LocalPosition.Y };
        return thing;
    }

    /// <summary>Returns random positions with about the given distance between them, in the whole area that the camera can see.</summary>
    protected IEnumerable<(Vector2 Place, Spot Spot)> Scatter(float step, Random random)
    {
        for (var y = -44f; y < 78; y += step)
        {
            for (var x = -66f; x < 66; x += step)
            {
                var place = Survey.PlaceOf(new Vector2(x, y) + new Vector2(random.Range(-0.4f, 0.4f), random.Range(-0.4f, 0.4f)) * step);
                if (place.X > Corner.X && place.Y > Corner.Y && place.X < Corner.X + Size && place.Y < Corner.Y + Size)
                    yield return (place, Survey.At(place));
            }
        }
    }

    /// <summary>
    /// Adds the plants. They are dense beside the paths, where they are seen from close by, and fewer but larger in the distance.
    /// </summary>
    private void Plant(Site site, Vector2[] props)
    {
        const float Near = 5;
        var random = new Random(7);
        var places = Scatter(1.15f, random).Where(static at => at.Spot.FromWay is > 0.7f and < Near)
            .Concat(Scatter(2.9f, random).Where(static at => at.Spot.FromWay >= Near));
        foreach (var (place, spot) in places.Where(
            at => FromPath(at.Spot) > 1.1f && !Array.Exists(props, prop => Vector2.Distance(prop, at.Place) < 1.6f)))
        {
            var ground = GroundAt(place);
            var scale = random.Range(0.8f, 1.15f) + 0.3f * Rise(Near, 20, spot.FromWay);
            var room = Math.Min(Survey.HeadroomAt(place) - ground, 1 + 2.6f * spot.FromWay);
            if (Choose(Array.FindAll(FloraAt(spot, ground, random), flora => flora.Height * scale <= room), random) is not { } chosen)
                continue;
            var seed = random.Next(1, 4);
            site.Put(Kinds.Plant($"{chosen.Name} {seed}", () => chosen.Model(seed)), spot.View.X, spot.View.Y, random.Range(0, 360), scale);
        }
    }

    /// <summary>Adds small stones and tufts of grass along the paths.</summary>
    private Growth Bordered(Growth growth, Spot spot) => growth == Growth.Grass && FromPath(spot) < 1.25f ? Growth.Verge : growth;

    private static Flora? Choose(Flora[] choice, Random random)
    {
        var rest = random.Range(0, choice.Sum(static flora => flora.Weight));
        return Array.Find(choice, flora => (rest -= flora.Weight) <= 0);
    }

    private GroundPainter Shape()
    {
        var data = new TerrainData(new Vector3(Size, Height, Size), HeightResolution, WeightResolution, Layers);
        var corner = Corner;
        var heights = new float[HeightResolution, HeightResolution];
        Sample(HeightResolution, (row, column, spot) => heights[row, column] = (HeightAt(spot) - Deepest) / Height);
        data.SetHeights(0, 0, heights);

        var weights = new float[WeightResolution, WeightResolution, data.Layers.Count];
        Sample(WeightResolution, (row, column, spot) =>
        {
            var bare = BareAt(spot, Deepest + data.HeightAt(column / (WeightResolution - 1f), row / (WeightResolution - 1f)));
            var path = Rise(1, 0.4f, FromPath(spot) + 0.5f * (spot.Patches(1.5f) - 0.5f)) * (1 - bare);
            var patches = Math.Max(Rise(0.52f, 0.66f, spot.Patches(7)) * 0.6f, Rise(0.2f, 1.6f, spot.FromWay))
                * (1 - bare - path);
            weights[row, column, 0] = 1 - bare - path - patches;
            weights[row, column, 1] = patches;
            weights[row, column, 2] = path;
            weights[row, column, 3] = bare;
        });
        data.SetWeights(0, 0, weights);
        return new GroundPainter(data, 1344);

        void Sample(int resolution, Action<int, int, Spot> take) => Parallel.For(0, resolution, row =>
        {
            for (var column = 0; column < resolution; column++)
                take(row, column, Survey.At(corner + new Vector2(column, row) / (resolution - 1) * Size));
        });
    }
}
