using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads the root of a screen. It covers the window; its children are anchored to the window's edges or its middle.</summary>
internal static class ScreenElement
{
    public static readonly AttributeSet Attributes = new()
    {
        ["view"] = static (_, _) => { },
        ["layer"] = static (_, text) => Enum<LayerType>(text),
        ["open"] = static (_, text) => Enum<OpenBehaviour>(text),
        ["dim"] = static (element, text) => AddDimmer(element, Bool(text)),
        ["motion"] = static (element, text) => element.Get<ScreenMotion>().Kind = Enum<MotionKind>(text),
    };

    public static void Make(Element element)
    {
        element.Add(new UiCanvas());
        element.Add(new CanvasGroup());
        element.Add(new ExtendedCanvasScaler());
        element.Add(new ScreenMotion());
    }

    /// <summary>Cards that interrupt the game pop up over a dimmed screen, unless their template says otherwise.</summary>
    public static void Finish(Element element)
    {
        if (element.Source.Attribute("layer")?.Value != nameof(LayerType.PopUp))
            return;
        if (element.Source.Attribute("dim") == null)
            AddDimmer(element, true);
        if (element.Source.Attribute("motion") == null)
            element.Get<ScreenMotion>().Kind = MotionKind.Pop;
    }

    private static void AddDimmer(Element element, bool isDimmed)
    {
        if (isDimmed)
            element.AddPart(ScreenMotion.DimmerName, "dimmer").SiblingIndex = 0;
    }
}
