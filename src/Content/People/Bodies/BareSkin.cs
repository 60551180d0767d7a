using static Pallmere.Content.People.Skeleton;

namespace Pallmere.Content.People;

/// <summary>Large heads and short limbs: faces count more than anatomy. The first dye is the skin, the others belong to the face.</summary>
public static class BareSkin
{
    private static readonly Color Blush = new(1, 0.76f, 0.72f);

    public static BodyPart Of(bool isFemale, bool showsLegs)
    {
        var arm = isFemale ? 0.047f : 0.054f;
        var skin = new BodyPart($"Skin, {(isFemale ? "female" : "male")}{(showsLegs ? ", with legs" : "")}")
            .On(Head, Face)
            .OnBoth(side => side.Forearm, s => s.Paint(Dye.R)
                .Beam(new(0, 0.03f, 0), Down(0.17f), arm, arm - 0.006f, 7).Blob(Down(ForearmLength), new(arm + 0.012f), 0, 1)
                .Blob(new(-0.022f, -0.19f, 0.048f), new(0.024f), 0, 1, 0));
        if (showsLegs)
            skin.OnBoth(side => side.Shin, s => s.Paint(Dye.R).Beam(new(0, 0.05f, 0), Down(ShinLength), arm + 0.02f, arm + 0.005f, 7));
        return isFemale
            ? skin.On(Head, WomansFace).OnBoth(side => side.Forearm, s => s.Paint(Dye.A).Blob(new(-0.026f, -0.197f, 0.064f), new(0.013f), 0, 1, 0))
            : skin.On(Head, s => Smile(s.Paint(Dye.R, new Color(0.72f, 0.4f, 0.36f)), 0.018f)).Over(Head, Beard);
    }

    private static void Face(Sculptor s)
    {
        s.Paint(Dye.R).Box(new(0, 0.24f, 0.01f), new(0.46f, 0.43f, 0.4f), 0.12f).Beam(Down(0.06f), new(0, 0.05f, 0), 0.075f, 0.075f, 8)
            .Blob(new(0, 0.2f, 0.222f), new(0.038f, 0.033f, 0.035f), 0, 1)
            .Twice(t => t.Paint(Dye.R).Blob(new(0.235f, 0.22f, 0.02f), new(0.03f, 0.055f, 0.04f), 0, 1, 0)
                .Paint(Dye.R, Blush).Blob(new(0.145f, 0.18f, 0.172f), new(0.045f, 0.03f, 0.024f), 0, 1));
        Animals.Eyes(s, new Vector3(0.098f, 0.265f, 0.205f), 0.04f, Palette.Coal, Palette.Daisy);
    }

    private static void WomansFace(Sculptor s) => Smile(s.Paint(Dye.B), 0.024f).Twice(t => t
        .Paint(Dye.G).Blob(new(0.102f, 0.297f, 0.203f), new(0.043f, 0.026f, 0.014f), 0, 1, 0)
        .Paint(Palette.Coal).Beam(new(0.12f, 0.285f, 0.212f), new(0.162f, 0.308f, 0.19f), 0.013f, 0.003f, 4));

    private static Sculptor Smile(Sculptor s, float width) =>
        s.Twice(t => t.Plank(new(-0.004f, 0.122f, 0.208f), new(0.048f, 0.14f, 0.208f), width, 0.016f, VectorMaths.Forward));

    private static void Beard(Sculptor s) => s
        .Paint(Dye.B).Box(new(0, 0.045f, 0.16f), new(0.17f, 0.115f, 0.13f), 0.035f)
        .Twice(t => t.Paint(Dye.G).Beam(new(0, 0.168f, 0.222f), new(0.115f, 0.135f, 0.212f), 0.025f, 0.014f, 5)
            .Paint(Dye.A).Beam(new(0.215f, 0.27f, 0.085f), new(0.19f, 0.1f, 0.1f), 0.03f, 0.052f, 5)
            .Beam(new(0.2f, 0.115f, 0.095f), new(0.06f, 0.045f, 0.15f), 0.054f, 0.058f, 5));
}
