using static Pallmere.Content.People.Skeleton;

namespace Pallmere.Content.People;

/// <summary>
/// The models of outfits, each for women and for men. The dyes are the upper clothes, the lower clothes, the decorations and the shoes.
/// </summary>
public static class Outfits
{
    public static Outfit Dungarees(bool isFemale) => new Tailor("Dungarees", isFemale).Top().Trousers().Boots()
        .On(Chest, s => s.Paint(Dye.G).Box(new(0, 0.09f, 0.135f), new(0.26f, 0.3f, 0.04f), 0.015f).Paint(Dye.G, 0.85f)
            .Box(new(0, 0.11f, 0.155f), new(0.12f, 0.09f, 0.014f))
            .Twice(t => Strap(t.Paint(Dye.G)).Paint(Dye.B).Blob(new(0.1f, 0.215f, 0.163f), new(0.02f), 0, 1, 0)))
        .Done();

    public static Outfit Apron(bool isFemale) => new Tailor("Apron", isFemale).Top().SkirtOrTrousers().Boots()
        .On(Chest, s => s.Paint(Dye.B).Box(new(0, 0.1f, 0.14f), new(0.26f, 0.3f, 0.03f), 0.012f).Twice(t => Strap(t)
            .Blob(new(0.05f, 0, -0.16f), new(0.055f, 0.035f, 0.025f), 0, 1, 0)))
        .On(Hips, s => s.At(new(0, 0.1f, 0.15f), new(-14, 0, 0), t =>
            t.Paint(Dye.B).Box(Down(0.16f), new(0.36f, 0.32f, 0.03f), 0.012f, 0.8f)
            .Paint(Dye.B, 0.88f).Box(new(0, -0.17f, 0.016f), new(0.16f, 0.09f, 0.014f))))
        .Done();

    public static Outfit Summer(bool isFemale)
    {
        var tailor = new Tailor("Summer", isFemale).Top().Shoes().Belt(Dye.B)
            .On(Chest, s => s.Paint(Dye.B)
                .Twice(t => t.Plank(new(0.015f, 0.3f, 0.14f), new(0.11f, 0.385f, 0.095f), 0.075f, 0.02f, new(0, 0.6f, 1))));
        return (isFemale ? tailor.Skirt(Dye.R, hem: Dye.B) : tailor.Shorts().Buttons(0)).Done();
    }

    public static Outfit Jumper(bool isFemale) => new Tailor("Jumper", isFemale).Top().LongSleeves().Trousers().Boots()
        .Band(Dye.B, 0.2f, 0.045f).Band(Dye.B, 0.11f, 0.045f)
        .On(Chest, s => s.Paint(Dye.B).Turned(new(0, 0.35f, 0), 8, (0, 0.14f), (0.045f, 0.165f), (0.09f, 0.14f)))
        .Done();

    public static Outfit Raincoat(bool isFemale) =>
        new Tailor("Raincoat", isFemale).Top().LongSleeves().Trousers().Boots(height: 0.21f).Buttons(0.05f)
        .On(Hips, s => s.Paint(Dye.R).Box(new(0, -0.02f, 0), new(0.52f, 0.3f, 0.39f), 0.06f, 0.78f)
            .Paint(Dye.R, 0.85f).Twice(t => t.Box(new(0.12f, -0.02f, 0.175f), new(0.1f, 0.035f, 0.03f))))
        .On(Chest, s => s.Paint(Dye.R, 0.9f).Blob(new(0, 0.35f, -0.13f), new(0.2f, 0.11f, 0.12f), 0.05f))
        .Done();

    public static Outfit Waistcoat(bool isFemale) =>
        new Tailor("Waistcoat", isFemale).Top(sleeves: Dye.B).LongSleeves(Dye.B).SkirtOrTrousers().Boots()
        .Buttons(0, top: 0.17f)
        .On(Chest, s => s.Paint(Dye.B).Polygon(new(0, 0.19f, 0.144f), new(0.085f, 0.32f, 0.144f), new(-0.085f, 0.32f, 0.144f))
            .Paint(Palette.Poppy).Twice(t => t.Beam(new(0, 0.335f, 0.145f), new(0.075f, 0.335f, 0.14f), 0.012f, 0.04f, 4)))
        .Done();

    private static Sculptor Strap(Sculptor s) => s
        .Plank(new(0.1f, 0.2f, 0.148f), new(0.11f, 0.325f, 0.145f), 0.05f, 0.016f, VectorMaths.Forward)
        .Plank(new(0.11f, 0.32f, 0.147f), new(0.11f, 0.398f, 0.065f), 0.05f, 0.016f, VectorMaths.Up)
        .Plank(new(0.11f, 0.398f, -0.065f), new(0.11f, 0.32f, -0.147f), 0.05f, 0.016f, VectorMaths.Up)
        .Plank(new(0.11f, 0.325f, -0.145f), new(0.05f, -0.02f, -0.145f), 0.05f, 0.016f, VectorMaths.Forward);

    private sealed class Tailor(string name, bool isFemale)
    {
        private readonly BodyPart _clothes = new($"Outfit: {name}, {(isFemale ? "female" : "male")}");
        private readonly float _width = isFemale ? 0.375f : 0.43f;
        private readonly float _limb = isFemale ? 0.92f : 1.04f;
        private bool _showsLegs;

        public Outfit Done() => new(_clothes, BareSkin.Of(isFemale, _showsLegs));

        public Tailor On(string bone, Action<Sculptor> shape)
        {
            _clothes.On(bone, shape);
            return this;
        }

        public Tailor Top(Dye sleeves = Dye.R) =>
            On(Chest, s => s.Paint(Dye.R).Box(new(0, 0.16f, 0), new(_width, 0.46f, 0.28f), 0.07f))
            .OnBoth(side => side.UpperArm, s => s.Paint(sleeves).Blob(new(-0.025f, 0, 0), new(0.1f, 0.08f, 0.085f), 0, 1)
                .Beam(default, Down(UpperArmLength + 0.01f), 0.076f * _limb, 0.068f * _limb, 7));

        public Tailor LongSleeves(Dye dye = Dye.R) => OnBoth(side => side.Forearm, s => s.Paint(dye)
            .Blob(default, new(0.068f * _limb), 0, 1, 0).Beam(default, Down(0.13f), 0.066f * _limb, 0.06f * _limb, 7)
            .Paint(dye, 0.85f).Beam(Down(0.12f), Down(0.16f), 0.066f * _limb, 0.066f * _limb, 7));

        public Tailor Band(Dye dye, float height, float width) =>
            On(Chest, s => s.Paint(dye).Skin([Girth(height - width / 2), Girth(height + width / 2)]));

        public Tailor Belt(Dye dye) => Band(dye, 0.025f, 0.06f);

        public Tailor Buttons(float aside, float top = 0.26f) => On(Chest, s =>
        {
            for (var height = top; height > 0.04f; height -= 0.085f)
                s.Paint(Palette.Wheat).Blob(new(aside, height, 0.143f), new(0.019f), 0, 1, 0);
        });

        public Tailor Trousers() => Legwear().OnBoth(side => side.Shin, s => s.Paint(Dye.G)
            .Blob(default, new(0.094f * _limb), 0, 1, 0).Beam(default, Down(0.2f), 0.09f * _limb, 0.08f * _limb, 7));

        public Tailor Shorts()
        {
            _showsLegs = true;
            return Legwear();
        }

        /// <summary>Adds a skirt. Its lower half moves with the thighs, so that the legs never pass through it.</summary>
        public Tailor Skirt(Dye dye, Dye hem)
        {
            _showsLegs = true;
            return On(Hips, s => s.Paint(dye).Box(new(0, 0.02f, 0), new(0.46f, 0.24f, 0.34f), 0.07f, 0.8f))
                .OnBoth(side => side.Thigh, s => s.Paint(dye).Turned(Down(0.28f), 9, (0, 0.19f), (0.28f, 0.13f))
                    .Paint(hem, 0.9f).Turned(Down(0.32f), 9, (0, 0.2f), (0.045f, 0.192f)));
        }

        public Tailor SkirtOrTrousers() => isFemale ? Skirt(Dye.G, hem: Dye.G) : Trousers();

        public Tailor Shoes() => OnBoth(side => side.Foot, s => s
            .Paint(Dye.A).Box(new(0, -0.025f, 0.04f), new(0.165f * _limb, 0.13f, 0.27f * _limb), 0.042f)
            .Paint(Dye.A, 0.6f).Box(new(0, -0.085f, 0.04f), new(0.165f * _limb, 0.03f, 0.275f * _limb), 0.014f));

        public Tailor Boots(float height = 0.12f) => Shoes().OnBoth(side => side.Shin, s =>
            s.Paint(Dye.A).Beam(Down(ShinLength - height), Down(ShinLength + 0.01f), 0.1f * _limb, 0.082f * _limb, 7));

        private Tailor Legwear() => On(Hips, s => s.Paint(Dye.G).Box(new(0, 0.03f, 0), new(0.405f, 0.24f, 0.285f), 0.06f))
            .OnBoth(side => side.Thigh, s => s.Paint(Dye.G).Beam(new(0, 0.04f, 0), Down(ThighLength), 0.108f * _limb, 0.094f * _limb, 7));

        private Vector3[] Girth(float y)
        {
            var x = _width / 2 + 0.005f;
            var z = 0.145f;
            var corner = 0.07f;
            return
            [
                new(-x, y, corner - z), new(-x, y, z - corner), new(corner - x, y, z), new(x - corner, y, z),
                new(x, y, z - corner), new(x, y, corner - z), new(x - corner, y, -z), new(corner - x, y, -z),
            ];
        }

        private Tailor OnBoth(Func<Side, string> bone, Action<Sculptor> shape)
        {
            _clothes.OnBoth(bone, shape);
            return this;
        }
    }
}
