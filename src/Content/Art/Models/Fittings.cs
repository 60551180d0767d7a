namespace Pallmere.Content.Art;

using static Palette;

/// <summary>Complete walls and roofs, and things beside a building or on it. All of them have their own colours.</summary>
public static class Fittings
{
    private static readonly Color[] Festive = [Poppy, Corn, Teal, Daisy, Cornflower];

    extension(Sculptor building)
    {
        /// <summary>
        /// Adds a house with a base, four walls with corner posts, and a gable roof along x. The size is that of the walls.
        /// </summary>
        public Sculptor House(Vector3 foot, Vector3 size, Color wall, Color roof, Color roofLight, float pitch = 0.5f) =>
            building.At(foot, s =>
            {
                var x = size.X / 2;
                var z = size.Z / 2;
                var rise = size.Z * pitch;
                s.Paint(Granite, Stone).Block(default, new(size.X + 0.2f, 0.2f, size.Z + 0.2f))
                    .Twice(side => side.Paint(wall).GableWall(new(x, size.Y, 0), size.Z, rise, 1)
                        .Paint(Bark, Timber).Block(new(x, size.Y - 0.1f, 0), new(0.08f, 0.12f, size.Z))
                        .Block(new(x - 0.03f, 0, z - 0.03f), new(0.16f, size.Y, 0.16f))
                        .Block(new(x - 0.03f, 0, 0.03f - z), new(0.16f, size.Y, 0.16f)))
                    .Paint(Color.Lerp(wall, Timber, 0.12f), wall)
                    .Around(default, 4, (side, i) => side.Wall(i % 2 == 0 ? size : new(size.Z, size.Y, size.X)));
                s.Gable(new(0, size.Y - 0.4f * pitch, 0), size.X + 0.5f, size.Z + 0.5f, rise + 0.5f * pitch, roof, roofLight, 5);
            });

        /// <summary>
        /// Adds the back wall between its posts. It consists of several panels, which gives the corners their shade and a ruin its jagged
        /// edge.
        /// </summary>
        private Sculptor Wall(Vector3 house)
        {
            var panels = (int)MathF.Ceiling(house.X / 0.8f);
            var width = (house.X - 0.23f) / panels;
            return building.Times(panels, (s, i) => s
                .Block(new((i + 0.5f - panels / 2f) * width, 0.2f, house.Z / 2 - 0.08f), new(width, house.Y - 0.2f, 0.16f)));
        }

        /// <summary>Adds a gable roof along x on four posts.</summary>
        public Sculptor Shelter(Vector3 foot, Vector3 size, Color roof, Color roofLight) => building.At(foot, s =>
        {
            var x = size.X / 2;
            var z = size.Z / 2;
            foreach (var end in new[] { -z, z })
            {
                s.Paint(Bark, Timber).Box(new(0, size.Y, end), new(size.X + 0.2f, 0.14f, 0.13f)).Twice(side => side
                    .Block(new(x, 0, end), new(0.16f, size.Y, 0.16f)).Rod(new(x, size.Y - 0.45f, end), new(x - 0.45f, size.Y, end), 0.06f));
            }

            s.Paint(Timber, Palette.Plank).Twice(side => side.GableWall(new(x, size.Y, 0), size.Z, size.Z * 0.42f, 1))
                .Gable(new(0, size.Y - 0.04f, 0), size.X + 0.5f, size.Z + 0.4f, size.Z * 0.42f + 0.16f, roof, roofLight, 4);
        });

        /// <summary>Adds a striped cloth that slopes down towards -z from the middle of its upper edge.</summary>
        public Sculptor Awning(Vector3 top, float width, float depth, Color color) => building.At(top, s =>
        {
            var stripes = (int)(width / 0.5f) * 2 + 1;
            for (var i = 0; i < stripes; i++)
            {
                var left = width * i / stripes - width / 2;
                var right = width * (i + 1) / stripes - width / 2;
                var y = -depth * 0.45f;
                s.Paint(i % 2 == 0 ? color : Daisy).Sheet(new(left, y, -depth), new(left, 0, 0), new(right, 0, 0), new(right, y, -depth))
                    .Sheet(new(left, y, -depth), new(right, y, -depth), new((left + right) / 2, y - 0.17f, -depth));
            }
        });

        /// <summary>Adds a simple window that faces -z, turned by the given angle.</summary>
        public Sculptor Pane(Vector3 center, float width, float height, float turn = 0) => building.Facing(center, turn, s => s
            .Paint(Cream).Box(default, new(width + 0.14f, height + 0.14f, 0.08f))
            .Glow(0.75f).Paint(Amber, Lamp).Box(default, new(width, height, 0.1f)).Glow(0)
            .Paint(Cream).Box(default, new(0.045f, height, 0.13f)).Box(default, new(width, 0.045f, 0.125f)));

        /// <summary>Adds an opening with a fire behind it.</summary>
        public Sculptor FireMouth(Vector3 foot, float width, float height) => building
            .Paint(Stone).Arch(foot, width + 0.2f, height + 0.1f, 0.3f)
            .Glow(1)
            .Paint(Corn, Tomato).Arch(foot, width, height, 0.33f)
            .Glow(0);

        /// <summary>Adds a wheel with spokes, which faces -z.</summary>
        public Sculptor Wheel(Vector3 center, float radius, Color rim, float depth = 0.08f) => building
            .Paint(rim).Hoop(center, radius, radius * 0.18f, depth).Disc(center, radius * 0.18f, depth * 1.6f, 6).Paint(Palette.Plank)
            .Times(3, (s, i) => s.At(center, new(0, 0, i * 60), t => t.Box(default, new(radius * 1.7f, radius * 0.1f, depth * 0.5f))));

        /// <summary>Adds an open sack with its contents.</summary>
        public Sculptor Sack(Vector3 foot, Color fill) => building
            .Paint(Palette.Path, Cream).Turned(foot, 6, (0, 0.2f), (0.14f, 0.26f), (0.42f, 0.2f), (0.5f, 0.24f))
            .Paint(fill).Turned(foot + new Vector3(0, 0.5f, 0), 6, (0, 0.2f), (0.11f, 0));

        public Sculptor Keg(Vector3 foot, float size = 1) => building.At(foot, default, new Vector3(size), s => s
            .Paint(Timber, Palette.Plank).Turned(default, 8, (0, 0.22f), (0.3f, 0.28f), (0.6f, 0.22f))
            .Paint(Iron).Post(new(0, 0.12f, 0), 0.26f, 0.27f, 0.05f).Post(new(0, 0.43f, 0), 0.27f, 0.26f, 0.05f));

        /// <summary>Adds a closed crate with a band across each side.</summary>
        public Sculptor Case(Vector3 foot, float size, float turn = 0) => building.At(foot, new(0, turn, 0), new Vector3(size), s => s
            .Paint(Palette.Plank, Straw).Block(default, Vector3.One).Paint(Timber)
            .Block(default, new(1.06f, 0.16f, 1.06f)).Block(new(0, 0.8f, 0), new(1.06f, 0.16f, 1.06f))
            .At(new(0, 0.48f, 0), new(0, 0, 38), t => t.Box(default, new(1.15f, 0.14f, 1.04f))));

        /// <summary>Adds a tree trunk along x with its cut ends.</summary>
        public Sculptor Trunk(Vector3 center, float length, float radius) => building.At(center, s => s
            .Paint(Bark, Timber).Rod(new(-length / 2, 0, 0), new(length / 2, 0, 0), radius, 7)
            .Paint(Straw).Rod(new(-length / 2 - 0.015f, 0, 0), new(length / 2 + 0.015f, 0, 0), radius * 0.78f, 7));

        public Sculptor Logs(Vector3 foot, float length, float turn = 0) => building.Facing(foot, turn, s => s
            .Trunk(new(0, 0.16f, -0.17f), length, 0.17f).Trunk(new(0.05f, 0.16f, 0.17f), length, 0.17f)
            .Trunk(new(0, 0.44f, 0), length * 0.9f, 0.17f));

        public Sculptor Lumber(Vector3 foot, float length, int layers, float turn = 0) => building.Times(layers, (s, i) => s
            .Paint(Color.Lerp(Palette.Plank, Straw, i % 2 * 0.6f))
            .Facing(foot + new Vector3(0, i * 0.09f, 0), turn + i * 7 % 11 - 5, t => t.Block(default, new(length, 0.08f, 0.42f))));

        /// <summary>Adds a stack of bricks or cut stones.</summary>
        public Sculptor BrickStack(Vector3 foot, Color color, Color light) => building.Times(6, (s, i) =>
        {
            var (row, column) = i < 3 ? (0, i - 1f) : i < 5 ? (1, i - 3.5f) : (2, 0);
            s.Paint(Color.Lerp(color, light, i * 3 % 4 / 3f))
                .Block(foot + new Vector3(column * 0.29f, row * 0.17f, 0), new(0.27f, 0.16f, 0.46f));
        });

        /// <summary>Adds lumps at random places within a distance, for rubble, weeds or snow.</summary>
        public Sculptor Lumps(Vector3 center, float reach, int count, float size, Color lower, Color upper) =>
            building.Times(count, (s, i) =>
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + center.X);
            var radius = size * (1 - i * 3 % 5 * 0.1f);
            var place = center + new Vector3(sin, 0, cos) * reach * MathF.Sqrt((float)i / count) + new Vector3(0, radius * 0.4f, 0);
            s.Paint(lower, upper).Blob(place, new(radius, radius * 0.8f, radius), 0.12f, i, 0);
        });

        /// <summary>Adds a cushion of leaves with flowers on it.</summary>
        public Sculptor Blooms(Vector3 foot, float size, Color petals) => building.At(foot, default, new Vector3(size), s => s
            .Paint(Leaf, Grass).Blob(new(0, 0.3f, 0), new(0.95f, 0.7f, 0.95f), 0.1f, 2, 0)
            .Around(default, 6, (t, i) => t
                .At(i == 0
                    ? new(0, 1.2f, 0)
                    : new(0, 0.8f + i % 2 * 0.15f, 0.72f), new(i == 0 ? -10 : 38, 0, 0), bloom => bloom.Flower(petals))));

        /// <summary>Adds a flower with five petals that faces up.</summary>
        private Sculptor Flower(Color petals) => building
            .Paint(petals).Around(
                default, 5, static (s, _) => s.Polygon(default, new(-0.18f, 0.06f, 0.3f), new(0, 0.08f, 0.48f), new(0.18f, 0.06f, 0.3f)))
            .Paint(petals == Corn ? Rust : Corn)
            .Polygon(new(-0.1f, 0.06f, -0.1f), new(-0.1f, 0.06f, 0.1f), new(0.1f, 0.06f, 0.1f), new(0.1f, 0.06f, -0.1f));

        /// <summary>Adds a string of small flags that hangs between two points.</summary>
        public Sculptor Bunting(Vector3 from, Vector3 to)
        {
            var count = (int)(Vector3.Distance(from, to) / 0.3f);
            return building.Times(count, (s, i) => s.Paint(Festive[i % Festive.Length])
                .Sheet(Point(i), Point(i + 1), Point(i + 0.5f) - new Vector3(0, 0.3f, 0)));

            Vector3 Point(float i) =>
                Vector3.Lerp(from, to, i / count) - new Vector3(0, MathF.Sin(i / count * MathF.PI) * count * 0.03f, 0);
        }

        public Sculptor Pennant(Vector3 foot, float height, Color color) => building.At(foot, s => s
            .Paint(Timber).Rod(default, new(0, height, 0), 0.03f).Paint(Gold).Ball(new(0, height, 0), 0.06f)
            .Paint(color).Sheet(new(0, height - 0.06f, 0), new(0.65f, height - 0.25f, -0.1f), new(0, height - 0.42f, 0)));

        /// <summary>Adds posts with two rails.</summary>
        public Sculptor Railing(Vector3 from, Vector3 to, float height = 0.7f, Color? color = null)
        {
            var bays = Math.Max(1, (int)MathF.Round(Vector3.Distance(from, to) / 0.9f));
            return building.Paint(color ?? Timber, color ?? Palette.Plank)
                .Times(bays + 1, (s, i) => s.Block(Vector3.Lerp(from, to, (float)i / bays), new(0.11f, height, 0.11f)))
                .Paint(color ?? Palette.Plank, color ?? Straw)
                .Times(2, (s, i) => s.Plank(from + Lift(i), to + Lift(i), 0.05f, 0.1f, VectorMaths.Up));

            Vector3 Lift(int rail) => new(0, height * (0.42f + rail * 0.4f), 0);
        }

        /// <summary>Adds planks that run along x and are placed side by side along z. The centre is on their upper surface.</summary>
        public Sculptor Deck(Vector3 center, float width, float length)
        {
            var count = (int)MathF.Round(length / 0.33f);
            return building.Times(count, (s, i) => s.Paint(Color.Lerp(Timber, Palette.Plank, 0.3f + Noise.Hash(i, 9) % 70 / 100f))
                .Box(center + new Vector3(0, -0.04f, (i + 0.5f) * length / count - length / 2),
                    new(width, 0.08f, length / count - 0.025f)));
        }

        public Sculptor Table(Vector3 foot, Vector3 size) => building.At(foot, s => s
            .Paint(Palette.Plank).Block(new(0, size.Y - 0.07f, 0), size with { Y = 0.07f })
            .Paint(Bark, Timber).Twice(side => side.Block(new(size.X / 2 - 0.12f, 0, 0), new(0.09f, size.Y - 0.07f, size.Z * 0.8f))));

        public Sculptor Ladder(Vector3 foot, Vector3 top) => building.Paint(Palette.Plank)
            .Times(2, (s, i) => s.Rod(foot + new Vector3(i * 0.36f - 0.18f, 0, 0), top + new Vector3(i * 0.36f - 0.18f, 0, 0), 0.035f, 3))
            .Times(5, (s, i) => s.Box(Vector3.Lerp(foot, top, (i + 0.7f) / 5.5f), new(0.36f, 0.04f, 0.04f)));

        /// <summary>Adds a loaf of bread along x with cuts in its crust.</summary>
        public Sculptor Loaf(Vector3 center, float size, int detail = 0) => building.At(center, default, new Vector3(size), s => s
            .Paint(Rust, Amber).Blob(default, new(1, 0.5f, 0.55f), 0, 1, detail)
            .When(detail > 0, top => top.Paint(Cream).Times(3, (t, i) => t
                .At(new(i * 0.42f - 0.42f, 0.17f - Math.Abs(i - 1) * 0.04f, 0), new(0, 0, -20), cut => cut
                    .Blob(default, new(0.09f, 0.38f, 0.56f), 0, 1, 0)))));

        /// <summary>Adds a round lamp on a post.</summary>
        public Sculptor LampOnPost(Vector3 foot, float height, bool isLit = true) => building.At(foot, s => s
            .Paint(Iron).Post(default, 0.07f, 0.04f, height, 5).Post(new(0, height + 0.28f, 0), 0.22f, 0.02f, 0.16f, 4)
            .Glow(isLit ? 1 : 0).Paint(isLit ? Lamp : Slate).Post(new(0, height, 0), 0.1f, 0.16f, 0.28f, 4).Glow(0));
    }
}
