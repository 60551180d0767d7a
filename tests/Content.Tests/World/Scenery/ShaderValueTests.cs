using SkiaSharp;

namespace Pallmere.Content.Tests;

public class ShaderValueTests
{
    private static readonly Vector4 FarAway = new(99, 0, 99, 0);

    [Theory]
    [InlineData("the farmer steps in", 0.5f, true)]
    [InlineData("the farmer steps in", 0, false)]
    [InlineData("it takes a variation", 0, true)]
    public void A_crop_looks_different_when(string change, float bend, bool differs)
    {
        Studio.Play(160, 160, Script);

        IEnumerator Script(Studio studio)
        {
            studio.Camera.Transform.Position = new Vector3(0.1f, 0.5f, -2);
            ShaderGlobals.Values.Set("_WindStrength", 0f).Set("_CharacterPosition", FarAway);
            var plant = Kinds.Thing("Stalk", () =>
                new Sculptor().Sway(0.3f).Paint(Palette.Wheat).Post(default, 0.1f, 0.1f, 1), Materials.Crop);
            plant.Transform.Position = new Vector3(0.1f, 0, 0);
            var values = plant.Get<Renderer>()!.OwnMaterial()!.Values.Set("_CropBendStrength", bend);
            yield return studio.Picture("crop");
            using var before = Screenshot.Take();

            if (change == "the farmer steps in")
                ShaderGlobals.Values.Set("_CharacterPosition", new Vector4(-0.3f, 0, 0, 0));
            else
                values.Set("_VariationColor", Palette.Plum);
            yield return studio.Picture("crop");
            using var after = Screenshot.Take();
            ShaderGlobals.Values.Set("_CharacterPosition", FarAway);

            Assert.Equal(differs, before.Pixels.Zip(after.Pixels, Distance).Count(distance => distance > 20) > 100);
        }

        static int Distance(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green);
    }
}
