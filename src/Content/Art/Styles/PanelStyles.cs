/*
 * Fills the dictionary of panel styles by name, mostly by copying a few base styles and changing
 * some of their values. Many entries are read back from the dictionary to derive others, so a base
 * must be assigned before the entries that use it, and a change to card, slot or bar reaches their
 * derived styles. Surface, Filling and Knob build the recurring shapes from a tone or a radius.
 * ControlStyles calls Surface too and looks up several of these panels by name, so renaming a key
 * affects it as well.
 */
namespace Pallmere.Content.Art;

/// <summary>The styles of all surfaces.</summary>
internal static class PanelStyles
{
    private static readonly PanelShadow CardShadow = new(UiColors.Shade.WithAlpha(0.4f), Down: 14, Blur: 16);
    private static readonly PanelShadow SmallShadow = new(UiColors.Shade.WithAlpha(0.3f), Down: 6, Blur: 8);

    public static void AddTo(Dictionary<string, PanelStyle> panels)
    {
        // Base for tooltip, hud.pill and bench, which keep whatever they don't override, such as
        // the lip colour.
        var card = new PanelStyle
        {
            Radius = 56, Fill = UiColors.Card, EdgeWidth = 8, Edge = UiColors.Wood, Lip = 8, LipColor = UiColors.DarkWood,
            Gloss = 5, GlossColor = Color.White, Shadow = CardShadow,
        };
        panels["card"] = card;
        panels["tooltip"] = card with { Radius = 40, EdgeWidth = 6, Lip = 4, Shadow = SmallShadow };
        panels["dimmer"] = new PanelStyle { Fill = UiColors.Dusk.WithAlpha(0.45f) };
        panels["night"] = new PanelStyle { Fill = UiColors.Shade };
        panels["hud"] = new PanelStyle { Radius = 44, Fill = UiColors.Shade.WithAlpha(0.8f) };
        panels["hint"] = panels["hud"] with { Fill = UiColors.Shade.WithAlpha(0.94f) };

        panels["hud.pill"] = card with { Radius = 46, EdgeWidth = 6, Lip = 6, Gloss = 4, Shadow = SmallShadow };
        // Third step of a chain: the wood edge comes from card, the gloss of 4 and the small
        // shadow from hud.pill. The press depth of 8 is two thirds of the lip of 12, the same
        // ratio that Surface uses.
        panels["hud.tile"] =
            panels["hud.pill"] with { Radius = 48, Fill = new ColorRun(UiColors.Card, UiColors.Slot), EdgeWidth = 7, Lip = 12, Press = 8 };
        panels["black"] = new PanelStyle { Fill = Color.Black };
        panels["sky"] = new PanelStyle { Fill = new ColorRun(Color.FromRgb(0x6FBCEB), Color.FromRgb(0xFFF0CF)) };
        panels["sky.tile"] = panels["sky"] with { Radius = 36 };
        panels["sea.night"] = new PanelStyle { Radius = 36, Fill = new ColorRun(Color.FromRgb(0x343C7E), Color.FromRgb(0x4F62A8)) };

        // Base for the sunken surfaces. Copies keep the recess unless they set it to 0, as row and
        // the portraits do.
        var slot = new PanelStyle { Radius = 40, Fill = UiColors.Slot, Recess = 10, RecessColor = UiColors.Wood.WithAlpha(0.45f) };
        panels["slot"] = slot;
        // The fill lies 42 percent of the way from the card colour to the slot colour, so rows
        // stand out only slightly from a card. Without a recess they look flat.
        panels["row"] = slot with { Radius = 36, Fill = Color.Lerp(UiColors.Card, UiColors.Slot, 0.42f), Recess = 0 };
        panels["row.chosen"] = panels["row"] with { Fill = Color.FromRgb(0xFFEDB8), EdgeWidth = 6, Edge = UiColors.Honey.Top };
        panels["row.done"] = panels["row"] with { Fill = Color.FromRgb(0xE2F2C8), EdgeWidth = 6, Edge = UiColors.Green.Top };
        // The blue is that of the water on the maps, so that the water seems to continue on both sides.
        panels["sea"] = new PanelStyle { Radius = 48, Fill = Color.FromRgb(0x7CC4DC) };
        panels["well"] = slot with { Radius = 36, Fill = Color.FromRgb(0xEBD3A6) };
        panels["tile"] = new PanelStyle
        {
            Radius = 36, Fill = Color.FromRgb(0xFFFCF3), EdgeWidth = 4, Edge = UiColors.Track, Lip = 8, LipColor = UiColors.Thumb,
            Press = 5,
        };
        // Takes its fill from row.done, so both signs of completion share one green, and that
        // entry must exist before this line.
        panels["tile.ready"] =
            panels["tile"] with { Fill = panels["row.done"].Fill, EdgeWidth = 7, Edge = UiColors.Green.Top, LipColor = UiColors.Green.Lip };
        panels["workshop"] = new PanelStyle { Fill = new ColorRun(Color.FromRgb(0x5E9690), Color.FromRgb(0x35615F)) };
        panels["workshop.card"] = panels["workshop"] with { Radius = 36, EdgeWidth = 6, Edge = UiColors.Honey.Top };
        panels["meadow"] = new PanelStyle { Radius = 36, Fill = new ColorRun(Color.FromRgb(0xD3ECF8), Color.FromRgb(0xD5EBAE)) };
        panels["bench"] = card with { Radius = 48, Fill = Color.FromRgb(0xC58B50), Edge = UiColors.DarkWood, GlossColor = UiColors.Thumb };
        panels["bench.top"] = slot with { Radius = 28 };
        panels["cell"] = new PanelStyle { Radius = 22, Fill = Color.White };
        // Bubble, slider handle and switch knob share the look of Knob and differ only in their
        // radius.
        panels["bubble"] = Knob(48);
        panels["badge"] =
            new PanelStyle { Radius = 32, Fill = UiColors.Berry.Face, EdgeWidth = 5, Edge = UiColors.Card, Shadow = SmallShadow };
        panels["tag"] = new PanelStyle { Radius = 36, Fill = UiColors.Slot };
        (string, Tone)[] tones = [("green", UiColors.Green), ("honey", UiColors.Honey), ("sky", UiColors.Sky), ("berry", UiColors.Berry)];
        // Adds two entries for each tone, for example tag.green and bar.green.fill. A new tone
        // also needs a track such as bar.green, which is assigned separately further down.
        foreach (var (name, tone) in tones)
        {
            // Starts from the bar filling and adds an edge in the tone's darker lip colour, with a
            // smaller radius and less gloss.
            panels["tag." + name] = Filling(tone) with { Radius = 28, EdgeWidth = 4, Edge = tone.Lip, Gloss = 4 };
            panels["bar." + name + ".fill"] = Filling(tone);
        }

        panels["line"] = new PanelStyle { Radius = 3, Fill = UiColors.Track };
        string[] rarities = ["normal", "rare", "epic", "legendary"];
        // The index pairs each name with UiColors.Rarities, so that list needs at least four
        // colours in the same order, from normal to legendary.
        for (var i = 0; i < rarities.Length; i++)
        {
            panels["slot." + rarities[i]] = slot with { EdgeWidth = 6, Edge = UiColors.Rarities[i] };
            // Keeps the coloured edge of the slot but replaces its sunken look with a gradient,
            // from the full rarity colour to one that is 70 percent of the way to the card colour.
            panels["portrait." + rarities[i]] = panels["slot." + rarities[i]] with
            {
                Fill = new ColorRun(UiColors.Rarities[i], Color.Lerp(UiColors.Rarities[i], UiColors.Card, 0.7f)),
                Recess = 0,
            };
        }

        panels["bar"] = slot with { Radius = 32, Fill = Color.Lerp(UiColors.Track, UiColors.Wood, 0.25f) };
        panels["bar.fill"] = Filling(UiColors.Green);
        // The four coloured bars have the same track as bar. Only their fills differ, and those
        // are the bar.*.fill entries from the loop above.
        panels["bar.green"] = panels["bar.honey"] = panels["bar.sky"] = panels["bar.berry"] = panels["bar"];
        panels["bar.preview"] = new PanelStyle { Radius = 32, Fill = UiColors.Green.Top.WithAlpha(0.4f) };
        panels["bar.tick"] = new PanelStyle { Radius = 3, Fill = UiColors.Outline.WithAlpha(0.3f) };

        panels["slider.track"] = panels["bar"] with { Radius = 20 };
        // The radius of 20 matches that of slider.track, so the fill follows the rounded ends of
        // its track.
        panels["slider.fill"] = Filling(UiColors.Green) with { Radius = 20, Gloss = 4 };
        panels["slider.handle"] = Knob(40);
        panels["switch.knob"] = Knob(44);
        panels["scroll.thumb"] = new PanelStyle { Radius = 6, Fill = UiColors.Thumb };
        // Takes over the finished tooltip style, so changes to tooltip also show in open dropdown
        // lists.
        panels["dropdown.list"] = panels["tooltip"];
    }

    /// <summary>Returns a raised surface that can be pressed down.</summary>
    public static PanelStyle Surface(Tone tone, float radius, float lip = 12) => new()
    {
        Radius = radius, Fill = tone.Face, Lip = lip, LipColor = tone.Lip, Press = lip * 2 / 3,
        Gloss = 6, GlossColor = Color.White.WithAlpha(0.4f),
    };

    /// <summary>
    /// Has no lip or press depth, unlike Surface, because it serves for bars and tags, which don't
    /// move when touched.
    /// </summary>
    private static PanelStyle Filling(Tone tone) => new()
    {
        Radius = 32, Fill = tone.Face, Gloss = 6, GlossColor = Color.White.WithAlpha(0.4f),
    };

    /// <summary>
    /// Relies on SmallShadow, a static field that is initialised before AddTo can use it.
    /// </summary>
    private static PanelStyle Knob(float radius) => new()
    {
        Radius = radius, Fill = UiColors.Card, EdgeWidth = 6, Edge = UiColors.Wood, Shadow = SmallShadow,
    };
}
