namespace Pallmere.Content.Art;

/// <summary>Simple shapes in the current colour. Flat ones face -z.</summary>
public static class Solids
{
    extension(Sculptor model)
    {
        /// <summary>Adds a box that stands on the given point.</summary>
        public Sculptor Block(Vector3 foot, Vector3 size, float bevel = 0, float top = 1) =>
            model.Box(foot + new Vector3(0, size.Y / 2, 0), size, bevel, top);

        public Sculptor Ball(Vector3 center, float radius, int detail = 0) => model.Blob(center, new Vector3(radius), 0, 1, detail);

        public Sculptor Rod(Vector3 from, Vector3 to, float radius, int sides = 4) => model.Beam(from, to, radius, radius, sides);

        /// <summary>Adds a bent rod through the points.</summary>
        public Sculptor Rope(float radius, params ReadOnlySpan<Vector3> points)
        {
            for (var i = 1; i < points.Length; i++)
                model.Rod(points[i - 1], points[i], radius);
            return model;
        }

        public Sculptor Disc(Vector3 center, float radius, float depth, int sides = 10) =>
            model.Rod(center + new Vector3(0, 0, depth / 2), center - new Vector3(0, 0, depth / 2), radius, sides);

        /// <summary>Adds a ring, or an arch that begins on the left if there are fewer than 360 degrees.</summary>
        public Sculptor Hoop(Vector3 center, float radius, float width, float depth, int sides = 10, float degrees = 360)
        {
            var inner = radius - width;
            var front = -depth / 2;
            var back = depth / 2;
            for (var i = 0; i < sides; i++)
            {
                model.Polygon(Point(i, inner, front), Point(i, radius, front), Point(i + 1, radius, front), Point(i + 1, inner, front))
                    .Polygon(Point(i, radius, front), Point(i, radius, back), Point(i + 1, radius, back), Point(i + 1, radius, front))
                    .Polygon(Point(i, radius, back), Point(i, inner, back), Point(i + 1, inner, back), Point(i + 1, radius, back))
                    .Polygon(Point(i, inner, back), Point(i, inner, front), Point(i + 1, inner, front), Point(i + 1, inner, back));
            }

            return model;

            Vector3 Point(int i, float reach, float z)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees * i / sides));
                return center + new Vector3(-cos * reach, sin * reach, z);
            }
        }

        /// <summary>Adds a disc with points, such as a star, a saw blade or a cogwheel.</summary>
        public Sculptor Star(Vector3 center, float radius, float inner, int points = 5, float depth = 0.05f)
        {
            var bulge = new Vector3(0, 0, depth / 2);
            for (var i = 0; i < points * 2; i++)
                model.Polygon(center - bulge, Point(i), Point(i + 1)).Polygon(center + bulge, Point(i + 1), Point(i));
            return model;

            Vector3 Point(int i)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
                return center + new Vector3(sin, cos, 0) * (i % 2 == 0 ? radius : inner);
            }
        }

        /// <summary>Adds an opening with a round top, such as a doorway.</summary>
        public Sculptor Arch(Vector3 foot, float width, float height, float depth = 0.08f)
        {
            return model.Skin([Outline(depth / 2), Outline(-depth / 2)]);

            Vector3[] Outline(float z) =>
            [
                foot + new Vector3(-width / 2, 0, z),
                .. Enumerable.Range(0, 6).Select(i => foot + new Vector3(
                    -MathF.Cos(i * MathF.PI / 5) * width / 2, height - (1 - MathF.Sin(i * MathF.PI / 5)) * width / 2, z)),
                foot + new Vector3(width / 2, 0, z),
            ];
        }

        /// <summary>Adds a surface that is visible from both sides, such as cloth or paper.</summary>
        public Sculptor Sheet(params ReadOnlySpan<Vector3> corners) => model.Thin().Polygon(corners).Thin(false);

        /// <summary>Adds the shape, turned about the vertical axis.</summary>
        public Sculptor Facing(Vector3 position, float turn, Action<Sculptor> shape) => model.At(position, new Vector3(0, turn, 0), shape);

        /// <summary>Adds the mirror image of the shape at x = 0.</summary>
        public Sculptor Mirrored(Action<Sculptor> shape) => model.At(default, default, new Vector3(-1, 1, 1), shape);

        /// <summary>Adds the shape and its mirror image.</summary>
        public Sculptor Twice(Action<Sculptor> shape) => model.At(default, shape).Mirrored(shape);

        /// <summary>Adds the shape several times around the vertical axis. The function receives the number of the copy.</summary>
        public Sculptor Around(Vector3 center, int count, Action<Sculptor, int> shape) =>
            model.Times(count, (s, i) => s.Facing(center, i * 360f / count, t => shape(t, i)));

        public Sculptor Times(int count, Action<Sculptor, int> shape)
        {
            for (var i = 0; i < count; i++)
                shape(model, i);
            return model;
        }

        public Sculptor When(bool isThere, Action<Sculptor> shape) => isThere ? model.At(default, shape) : model;
    }
}
