/*
 * Builds widgets from XML and plays input and time on them in frames of 0.05 seconds. Make
 * registers, checks and lays out a template, Do sends one input and lets one frame pass, and Click
 * joins two of these.
 */
namespace Pallmere.Game.Tests;

/// <summary>The base class of tests with the shipped templates and styles. A canvas unit is one pixel.</summary>
public abstract class WidgetStage : UiStage
{
    /// <summary>
    /// Static, because templates are registered by name beyond the life of one test instance.
    /// </summary>
    private static int _count;

    protected WidgetStage()
    {
        ScreenContent.Open();
        ShowTexts(("ready", "Ready"), ("ui.DateTime.secondsShort", "s"), ("ui.DateTime.minutesShort", "m"));
        // The service isn't started, so it loads no pictures.
        Services.Add(new AssetService());
        InputQueue.Clear();
        Time.FixedDelta = 0.05f;
    }

    protected T Make<T>(string xml) where T : class
    {
        var name = $"Widget{_count++}";
        UiTemplates.Add(name, name + ".xml", () => xml);
        // Stops at a faulty template here, before it can show up as a puzzling failure later.
        Assert.Empty(UiTemplates.Find(name)!.Check());
        var made = UiTemplates.Find(name)!.Template.Instantiate(Root);
        CanvasFrame.Layout();
        return made.GetInChildren<T>(includeInactive: true)!;
    }

    protected void Pass(float seconds = 0.05f)
    {
        // Rounding keeps a quotient such as 5.9999 from losing a frame. Less than half a frame
        // passes no time.
        for (var frames = (int)MathF.Round(seconds / 0.05f); frames > 0; frames--)
        {
            Ticks.Tick(0.05f);
            Ticks.LateUpdateTick();
            Frame.Step();
            // Inputs are visible during the first frame after Send and gone in the next.
            InputQueue.Clear();
        }
    }

    protected void Do(InputKind kind, float x, float y, int pointer = PointerId.LeftMouse)
    {
        Send(Touch(kind, x, y, pointer));
        Pass();
    }

    protected void Click(float x, float y, int pointer = PointerId.LeftMouse)
    {
        Do(InputKind.PointerDown, x, y, pointer);
        Do(InputKind.PointerUp, x, y, pointer);
    }

    protected static string Plain(Label label) => System.Text.RegularExpressions.Regex.Replace(label.Text, "<.*?>", "").Trim();
}
