/*
 * Builds models by name, lays them out in a grid before an orthographic camera and saves one
 * picture for each page of up to 54 views. Draw picks the names and splits their views into pages,
 * DrawPage runs the engine once for each page, SetUp fills the scene, and IsEmpty looks for each
 * view in the screenshot. SetUp and IsEmpty must use the same grid: a cell is one unit wide in the
 * world and 210 pixels in the picture, counted from left to right and then down.
 */
using System.Text.RegularExpressions;
using Pallmere.Engine.Rendering;
using Pallmere.Shared.Weather;
using SkiaSharp;

namespace Pallmere.Content.Tests;

/// <summary>
/// Draws models side by side as the game's camera sees them, so that a person can look at them. If there are only a few, they are drawn
/// from three sides.
/// </summary>
internal static class ModelSheet
{
    private const int Columns = 9;
    private const int RowsOfPage = 6;
    private const int Cell = 210;

    private static readonly float[] Turns = [-HomeLand.Heading, 200, 90];

    private readonly record struct View(string Model, float Turn);

    /// <summary>
    /// Draws the sheets and returns the models that aren't visible. From the second sheet on, the file name has a number.
    /// </summary>
    public static List<string> Draw(string file, string pattern = "")
    {
        // An empty pattern matches every name.
        var names = AllModels.Names.Where(name => Regex.IsMatch(name, pattern, RegexOptions.IgnoreCase)).ToList();
        // Up to 9 names get three views each, so 9 models make 27 views, which fit on one page.
        // With 10 names, each gets just the first turn.
        return
        [
            .. names.SelectMany(name => Turns.Take(names.Count <= Columns ? Turns.Length : 1).Select(turn => new View(name, turn)))
                .Chunk(Columns * RowsOfPage)
                .SelectMany((views, page) => DrawPage(page == 0 ? file : $"{Path.ChangeExtension(file, null)}-{page + 1}.png", views)),
        ];
    }

    private static List<string> DrawPage(string file, View[] views)
    {
        List<string> missing = [];
        // Rounds up, so 10 views get (10 + 8) / 9 = 2 rows.
        var rows = (views.Length + Columns - 1) / Columns;
        Robot.Play(() => GameHost.Run("Models", () => SetUp(views, rows), Columns * Cell, rows * Cell), Script);
        return missing;

        IEnumerator Script(Robot robot)
        {
            yield return robot.Frames(2);
            using var picture = Screenshot.Take();
            missing = [.. views.Where((_, index) => IsEmpty(picture, index)).Select(static view => view.Model)];
            Screenshot.Save(file);
        }
    }

    private static void SetUp(View[] views, int rows)
    {
        var sun = new SceneObject("Sun").Add<Light>();
        WeatherEffectUtils.ApplyWeatherSetting(Weathers.WarmEvening, new WeatherParams { SunLight = sun });
        sun.Transform.Rotation = Rotation.Euler(40, 30, 0);
        ShaderGlobals.Values.Set("_FogColor", Color.Clear);
        var eye = new SceneObject("Eye").Add(new Camera { OrthographicSize = rows / 2f, Near = -50, Background = Palette.Cream });
        eye.Transform.Rotation = Rotation.Euler(26, 0, 0);
        for (var i = 0; i < views.Length; i++)
        {
            // The middle of the cell, measured along the camera's own axes so that its tilt
            // doesn't shift the grid. In a sheet of 2 rows, view 0 is at (-4, 0.5).
            var place = new Vector2(i % Columns + 0.5f - Columns / 2f, rows / 2f - i / Columns - 0.5f);
            Place(AllModels.Make(views[i].Model), eye.Transform.Right * place.X + eye.Transform.Up * place.Y, views[i].Turn);
        }
    }

    private static void Place(SceneObject model, Vector3 middle, float turn)
    {
        model.Find("Smoke")?.DestroyNow();
        model.Get<Machinery>()?.Enabled = false;
        var renderers = model.GetAllInChildren<MeshRenderer>();
        // Aggregate has no start value, so a model without a mesh renderer throws here and doesn't
        // get into the list of missing models.
        var bounds = renderers.Select(static renderer => renderer.Bounds).Aggregate(static (all, next) => all.Include(next));
        // The diagonal of the footprint has room for any turn around the vertical axis. A model of
        // 3 by 4 with a height of 5 gets max(6, 5) = 6 and is scaled by 0.98 / 6.
        var size = Math.Max(bounds.Size.Y * 1.2f, new Vector2(bounds.Size.X, bounds.Size.Z).Length());
        model.Transform.LocalScale = new Vector3(0.98f / size);
        // Figures face the opposite direction of buildings.
        model.Transform.LocalRotation = Rotation.Euler(0, model.Find(Figure.Body) == null ? turn : turn + 180, 0);
        // Scale and turn must be set before this, because ToWorldPoint applies them to the center.
        // The sum also relies on the model still being at the origin.
        model.Transform.LocalPosition = middle - model.Transform.ToWorldPoint(bounds.Center);
    }

    private static bool IsEmpty(SKBitmap picture, int index)
    {
        // The corner pixel stands for the background. A view counts as visible from 100 differing
        // pixels on, and Take stops the search there.
        var background = picture.GetPixel(0, 0);
        var left = index % Columns * Cell;
        var top = index / Columns * Cell;
        return Enumerable.Range(0, Cell * Cell)
            .Where(i => picture.GetPixel(left + i % Cell, top + i / Cell) != background)
            .Take(100)
            .Count() < 100;
    }
}
