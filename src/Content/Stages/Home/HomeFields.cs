namespace Pallmere.Content.Stages;

/// <summary>
/// The neighbours' fields in front of the farm, and the fence between them and the player's land. Everything is low, so that it doesn't
/// hide the farm.
/// </summary>
internal static class HomeFields
{
    private const float RailLength = 4;
    private const float RowGap = 1.2f;
    private const float PlantGap = 0.9f;

    /// <summary>The fields, whose positions are relative to the near corner of the grid and parallel to its edges.</summary>
    private static readonly (Rect Area, string Name, Func<int, Sculptor> Crop)[] Fields =
    [
        (new(-11, 6, 7.5f, 11), "Sunflower", Crops.Sunflower),
        (new(18, -10, 11, 6), "Cabbage", Crops.Cabbage),
        (new(32, -10, 10, 6), "Corn", Crops.Corn),
    ];

    private static readonly Vector2[] Flock = [new(-5, -1), new(-7.5f, 1.5f), new(-3.5f, -4.5f), new(-8, -4), new(2, -5), new(4.5f, -3.5f)];

    /// <summary>Returns how much of the ground at a position in the world is ploughed, from 0 to 1.</summary>
    public static float SoilAt(Vector2 place)
    {
        var point = place - HomeLand.GridCorner;
        var nearest = float.PositiveInfinity;
        foreach (var (area, _, _) in Fields)
        {
            nearest = Math.Min(nearest,
                Vector2.Distance(point, Vector2.Clamp(point, new(area.X, area.Y), new(area.X + area.Width, area.Y + area.Height))));
        }

        return Smoothing.Rise(1, 0.4f, nearest);
    }

    public static void Lay(Site site)
    {
        var random = new Random(3);
        Fence(site);
        foreach (var (area, name, crop) in Fields)
        {
            for (var y = 0f; y <= area.Height; y += RowGap)
            {
                for (var x = 0f; x <= area.Width; x += PlantGap)
                {
                    var plant = Kinds.Thing($"Neighbour's {name}", () => crop(Crops.RipeStep), Materials.Grassy);
                    Put(site, plant, new(area.X + x, area.Y + y), random.Range(190, 240), random.Range(1.1f, 1.4f));
                }
            }
        }

        foreach (var place in Flock)
            Put(site, Folk.Sheep(random.Range(5, 9)), place, random.Range(0, 360));
        Put(site, Kinds.Plant("Scarecrow", Yard.Scarecrow), new(30.5f, -7), HomeLand.Heading);
        Put(site, Kinds.Plant("Haystack", Yard.Haystack), new(7, -7));
    }

    /// <summary>Adds the fence, which has openings where the lanes leave the farm.</summary>
    private static void Fence(Site site)
    {
        const float Side = HomeLand.Cells * Cell.WorldSize, Outside = 0.8f;
        for (var along = RailLength / 2; along < Side; along += RailLength)
        {
            foreach (var (place, turn) in (ReadOnlySpan<(Vector2, float)>)
                [(new(along, -Outside), 0), (new(-Outside, along), 90), (new(Side + Outside, along), 90)])
            {
                var spot = HomeLand.ToSpot(HomeLand.GridCorner + place);
                if (HomeLand.RoadAt(spot) > 2.6f && HomeLand.RiverAt(spot) > 6.5f)
                    Put(site, Kinds.Thing("Boundary", Rails), place, turn);
            }
        }
    }

    private static Sculptor Rails() => new Sculptor().Railing(new(-RailLength / 2, 0, 0), new(RailLength / 2, 0, 0), 0.85f, Palette.Cream);

    private static void Put(Site site, SceneObject thing, Vector2 place, float turn = 0, float scale = 1)
    {
        var spot = HomeLand.ToSpot(HomeLand.GridCorner + place);
        site.Put(thing, spot.X, spot.Y, turn, scale);
    }
}
