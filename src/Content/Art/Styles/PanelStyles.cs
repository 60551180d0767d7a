namespace Pallmere.Content.Art;

/// <summary>All surfaces.</summary>
internal static class PanelStyles
{
    private static readonly PanelShadow CardShadow = new(UiColors.Shade.WithAlpha(0.4f), Down: 14, Blur: 16);
    private static readonly PanelShadow SmallShadow = new(UiColors.Shade.WithAlpha(0.3f), Down: 6, Blur: 8);

    public static void AddTo(Dictionary<string, PanelStyle> panels)
    {
        var card = new PanelStyle
        {
            Radius = 56, Fill = UiColors.Card, EdgeWidth = 8, Edge = UiColors.Wood, Lip = 8, LipColor = UiColors.DarkWood,
            Gloss = 5, GlossColor = Color.White, Shadow = CardShadow,
        };
        panels["card"] = card;
        panels["tooltip"] = card with { Radius = 40, EdgeWidth = 6, Lip = 4, Shadow = SmallShadow };
        panels["dimmer"] = new PanelStyle { Fill = UiColors.Shade.WithAlpha(0.6f) };
        panels["hud"] = new PanelStyle { Radius = 44, Fill = UiColors.Shade.WithAlpha(0.55f) };

        var slot = new PanelStyle { Radius = 40, Fill = UiColors.Slot, Recess = 10, RecessColor = UiColors.Wood.WithAlpha(0.45f) };
        panels["slot"] = slot;
        panels["row"] = slot with { Radius = 36, Fill = Color.Lerp(UiColors.Card, UiColors.Slot, 0.42f), Recess = 0 };
        panels["line"] = new PanelStyle { Radius = 3, Fill = UiColors.Track };
        string[] rarities = ["normal", "rare", "epic", "legendary"];
        for (var i = 0; i < rarities.Length; i++)
            panels["slot." + rarities[i]] = slot with { EdgeWidth = 6, Edge = UiColors.Rarities[i] };

        panels["bar"] = slot with { Radius = 32, Fill = UiColors.Track };
        panels["bar.fill"] = Filling(UiColors.Green);
        panels["bar.honey"] = panels["bar"];
        panels["bar.honey.fill"] = Filling(UiColors.Honey);
        panels["bar.sky"] = panels["bar"];
        panels["bar.sky.fill"] = Filling(UiColors.Sky);

        panels["slider.track"] = panels["bar"] with { Radius = 20 };
        panels["slider.fill"] = Filling(UiColors.Green) with { Radius = 20, Gloss = 4 };
        panels["slider.handle"] = Knob(40);
        panels["switch.knob"] = Knob(44);
        panels["scroll.thumb"] = new PanelStyle { Radius = 6, Fill = UiColors.Thumb };
        panels["dropdown.list"] = panels["tooltip"];
    }

    /// <summary>Something that stands out and can be pressed down.</summary>
    public static PanelStyle Surface(Tone tone, float radius, float lip = 12) => new()
    {
        Radius = radius, Fill = tone.Face, Lip = lip, LipColor = tone.Lip, Press = lip * 2 / 3,
        Gloss = 6, GlossColor = Color.White.WithAlpha(0.4f),
    };

    private static PanelStyle Filling(Tone tone) => new()
    {
        Radius = 32, Fill = tone.Face, Gloss = 6, GlossColor = Color.White.WithAlpha(0.4f),
    };

    private static PanelStyle Knob(float radius) => new()
    {
        Radius = radius, Fill = UiColors.Card, EdgeWidth = 6, Edge = UiColors.Wood, Shadow = SmallShadow,
    };
}
