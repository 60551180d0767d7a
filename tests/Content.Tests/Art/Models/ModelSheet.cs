using Pallmere.Engine.Rendering;
using Pallmere.Shared.Weather;
using SkiaSharp;

namespace Pallmere.Content.Tests;

/// <summary>Draws all models side by side, each from three sides, for people to look at.</summary>
internal static class ModelSheet
{
    private const int Columns = 6;
    private const int RowsOfPage = 14;
    private const int Cell = 110;

    private static readonly float[] Turns = [200, 335, 90];

    /// <summary>Further pages get a number after the file's name. Returns the models that can't be seen.</summary>
    public static List<string> Draw(string file, string partOfName = "") =>
    [
        .. AllModels.Names.Where(name => name.Contains(partOfName, StringComparison.OrdinalIgnoreCase))
            .Chunk(Columns * RowsOfPage)
            .SelectMany((names, page) => DrawPage(page == 0 ? file : $"{Path.ChangeExtension(file, null)}-{page + 1}.png", names)),
    ];

    private static List<string> DrawPage(string file, string[] names)
    {
        List<string> missing = [];
        var rows = (names.Length + Columns - 1) / Columns;
        Robot.Play(() => GameHost.Run("Models", () => SetUp(names, rows), Columns * Turns.Length * Cell, rows * Cell), Script);
        return missing;

        IEnumerator Script(Robot robot)
        {
            yield return robot.Frames(2);
            using var picture = Screenshot.Take();
            missing = [.. names.Where((_, index) => IsEmpty(picture, index))];
            Screenshot.Save(file);
        }
    }

    private static void SetUp(string[] names, int rows)
    {
        var sun = new SceneObject("Sun").Add<Light>();
        WeatherEffectUtils.ApplyWeatherSetting(Weathers.WarmEvening, new WeatherParams { SunLight = sun });
        sun.Transform.Rotation = Rotation.Euler(40, 40, 0);
        ShaderGlobals.Values.Set("_FogColor", Color.Clear);
        var eye = new SceneObject("Eye").Add(new Camera { OrthographicSize = rows / 2f, Near = -50, Background = Palette.Cream });
        eye.Transform.Rotation = Rotation.Euler(22, 0, 0);
        for (var i = 0; i < names.Length; i++)
        {
            for (var side = 0; side < Turns.Length; side++)
            {
                var (column, row) = (i % Columns * Turns.Length + side, i / Columns);
                var place = new Vector2(column + 0.5f - Columns * Turns.Length / 2f, rows / 2f - row - 0.5f);
                Place(AllModels.Make(names[i]), eye.Transform.Right * place.X + eye.Transform.Up * place.Y, Turns[side]);
            }
        }
    }

    private static void Place(SceneObject model, Vector3 middle, float turn)
    {
        var renderers = model.GetAllInChildren<MeshRenderer>();
        var bounds = renderers.Select(static renderer => renderer.Bounds).Aggregate(static (all, next) => all.Include(next));
        var size = Math.Max(bounds.Size.Y * 1.1f, new Vector2(bounds.Size.X, bounds.Size.Z).Length());
        model.Transform.LocalScale = new Vector3(0.92f / size);
        model.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
        model.Transform.LocalPosition = middle - model.Transform.ToWorldPoint(bounds.Center);
    }

    private static bool IsEmpty(SKBitmap picture, int index)
    {
        var background = picture.GetPixel(0, 0);
        var (left, top) = (index % Columns * Turns.Length * Cell, index / Columns * Cell);
        var seen = 0;
        for (var i = 0; i < Turns.Length * Cell * Cell; i++)
        {
            if (picture.GetPixel(left + i % (Turns.Length * Cell), top + i / (Turns.Length * Cell)) != background)
                seen++;
        }

        return seen < 100;
    }
}
