namespace Pallmere.Content.Tests;

/// <summary>Every template of the game, without a change here when one is added.</summary>
public sealed class TemplateTests : IDisposable
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (720, 1280), (1920, 1080)];

    public void Dispose() => GameHost.Clear();

    [Fact]
    public void All_templates_are_sound_and_keep_their_buttons_in_the_window()
    {
        TemplatePicture.OpenContent();
        var errors = new List<string>();
        foreach (var template in UiTemplates.All)
        {
            errors.AddRange(template.Check().Select(static error => error.ToString()));
            if (template.Check().Count == 0 && template.IsScreen)
                errors.AddRange(FindLostButtons(template));
        }

        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    private static IEnumerable<string> FindLostButtons(UiTemplate template)
    {
        CanvasPicture.Resize(1280, 720);
        var screen = TemplatePicture.Show(template);
        try
        {
            foreach (var (width, height) in Windows)
            {
                CanvasPicture.Resize(width, height);
                foreach (var control in screen.GetAllInChildren<Control>())
                {
                    if (!IsScrolled(control) && !IsInside(control.Rectangle, width, height))
                        yield return $"{template.File}: {control.SceneObject.Name} lies outside a window of {width} x {height}";
                }
            }
        }
        finally
        {
            screen.DestroyNow();
        }
    }

    private static bool IsScrolled(Control control) => control.SceneObject.Parent?.GetInParents<ScrollView>() != null;

    private static bool IsInside(Rectangle element, int width, int height)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        return corners[0].X >= -0.5f && corners[0].Y >= -0.5f && corners[2].X <= width + 0.5f && corners[2].Y <= height + 0.5f;
    }
}
