/*
 * Fills the dictionary of control styles by name, building most of them as changed copies of
 * earlier entries or of panels. The text and panel styles it reads from the style sheet must
 * already be there. Button creates the coloured bases, and Small and Round reshape them. The order
 * in AddTo matters: the small variants are made while the dictionary holds only full buttons, and
 * the hover faces are added last, when all shapes are final.
 */
namespace Pallmere.Content.Art;

/// <summary>The styles of everything that can be pressed.</summary>
internal static class ControlStyles
{
    public static void AddTo(Dictionary<string, ControlStyle> controls, StyleSheet styles)
    {
        var texts = styles.Texts;
        controls["green"] = Button(UiColors.Green, texts);
        controls["honey"] = Button(UiColors.Honey, texts);
        controls["sky"] = Button(UiColors.Sky, texts);
        controls["berry"] = Button(UiColors.Berry, texts);
        // Button gives the text an outline in the tone's lip colour, but the title style replaces
        // that text here. The disabled face and text stay those of a normal button.
        var paper = Button(new Tone(0xFFF9EC, 0xF6E6C6, 0xC9A673), texts);
        controls["paper"] = paper with { Text = texts["title"], Face = paper.Face with { EdgeWidth = 4, Edge = UiColors.Thumb } };
        // Looks like a disabled honey button in its normal state. Button sets DisabledFace, so it
        // is not null here.
        controls["lacking"] = controls["honey"] with { Face = controls["honey"].DisabledFace!, Text = texts["disabled"] };
        // ToArray takes a snapshot, because adding keys while enumerating a dictionary throws, and
        // it keeps the new small styles from being processed again. Small needs a disabled face
        // and both texts, so entries without them must be added after this loop.
        foreach (var (name, style) in controls.ToArray())
            controls[name + ".small"] = Small(style);

        controls["round"] = Round(controls["berry"], 96);
        controls["round.sky"] = Round(controls["sky"], 96);
        controls["round.green"] = Round(controls["green"], 96);
        controls["round.paper"] = Round(controls["paper"], 96) with { IconSize = 52 };
        var tool = Round(controls["paper"], 128);
        controls["tool"] =
            tool with { IconSize = 80, Face = tool.Face with { EdgeWidth = 6, Edge = UiColors.Wood, LipColor = UiColors.DarkWood } };

        // The lip is 8 instead of the default 12, and Surface derives the press depth from it: 8 x
        // 2 / 3, about 5.3.
        var tab = PanelStyles.Surface(new Tone(0xEBD3A6, 0xDFC08A, 0xB98F56), 36, 8);
        controls["tab"] = new ControlStyle
        {
            Face = tab,
            SelectedFace = tab with { Fill = Color.White, EdgeWidth = 6, Edge = UiColors.Wood, LipColor = UiColors.DarkWood },
            Text = texts["heading.soft"], SelectedText = texts["heading"], Height = 112, Padding = new Insets(28, 0, 28, 0), SmallestTouch = 104,
        };
        var tile = styles.Panels["tile"];
        controls["tile"] = new ControlStyle
        {
            Face = tile, Padding = new Insets(20),
            HoveredFace = tile with { Edge = UiColors.Honey.Top },
            SelectedFace = tile with
            {
                Fill = styles.Panels["row.chosen"].Fill,
                EdgeWidth = 7,
                Edge = UiColors.Honey.Top,
                LipColor = UiColors.Honey.Lip,
            },
            DisabledFace = tile with { Fill = UiColors.Disabled.Top, Edge = UiColors.Disabled.Lip, LipColor = UiColors.Disabled.Lip },
        };
        // The card panel sets no press depth, so it is added here to let the surface move when it
        // is pressed.
        controls["card"] = new ControlStyle { Face = styles.Panels["card"] with { Press = 6 }, Padding = new Insets(0.01f) };
        controls["hud"] = new ControlStyle { Face = styles.Panels["hud.tile"], Padding = new Insets(0.01f) };
        controls["plus"] = Round(controls["green"], 76) with { IconSize = 44 };
        controls["clear"] = new ControlStyle { Face = new PanelStyle() };
        // The radius of 44 is half the height of 88, which gives fully rounded ends. Change both
        // together.
        controls["switch"] = new ControlStyle
        {
            Face = styles.Panels["bar"] with { Radius = 44 }, SelectedFace = styles.Panels["bar.fill"] with { Radius = 44 },
            Width = 168, Height = 88, SmallestTouch = 104,
        };
        controls["check"] =
            new ControlStyle { Face = styles.Panels["slot"] with { Radius = 24 }, Width = 80, Height = 80, SmallestTouch = 104 };

        var field = styles.Panels["slot"] with { Radius = 32, Fill = Color.White, EdgeWidth = 5, Edge = UiColors.Track };
        controls["input"] = new ControlStyle
        {
            Face = field, SelectedFace = field with { Edge = UiColors.Sky.Top }, Height = 120, Padding = new Insets(36, 0, 36, 0),
        };
        controls["dropdown"] = new ControlStyle { Face = controls["paper"].Face, Height = 120, Padding = new Insets(36, 0, 36, 0) };
        // The face has no fill of its own, and hovering shows the selection colour at half
        // opacity, so a hovered option remains distinct from the selected one.
        controls["option"] = new ControlStyle
        {
            Face = new PanelStyle { Radius = 28 }, SelectedFace = new PanelStyle { Radius = 28, Fill = UiColors.Slot },
            HoveredFace = new PanelStyle { Radius = 28, Fill = UiColors.Slot.WithAlpha(0.5f) }, Padding = new Insets(28, 0, 28, 0),
        };

        // Must stay last. Styles copied with "with" also copy HoveredFace, so if this ran earlier,
        // a round button would inherit a hover face with the radius of 44 from its base. Faces set
        // explicitly, as for tile and option, are kept.
        foreach (var (name, style) in controls.ToArray())
            controls[name] = style with { HoveredFace = style.HoveredFace ?? Lit(style.Face) };
    }

    /// <summary>Makes a surface brighter without reducing its saturation.</summary>
    private static PanelStyle Lit(PanelStyle face) => face with { Fill = new ColorRun(Lit(face.Fill.Top), Lit(face.Fill.Bottom)) };

    /// <summary>
    /// Multiplies red, green and blue by 1.12 and leaves alpha alone. The minimum keeps channels
    /// within 1: 0.5 becomes 0.56, while 0.95 would become 1.064 and is cut to 1. White therefore
    /// stays white.
    /// </summary>
    private static Color Lit(Color color) => Vector4.Min((Vector4)color * new Vector4(1.12f, 1.12f, 1.12f, 1), Vector4.One);

    /// <summary>
    /// Sets the disabled face and both texts, which Small and Round rely on without checking for
    /// null.
    /// </summary>
    private static ControlStyle Button(Tone tone, Dictionary<string, TextStyle> texts) => new()
    {
        Face = PanelStyles.Surface(tone, 44),
        DisabledFace = PanelStyles.Surface(UiColors.Disabled, 44),
        Text = texts["button"] with { OutlineColor = tone.Lip },
        DisabledText = texts["disabled"],
        Height = 136,
        Padding = new Insets(36, 0, 36, 0),
        SmallestTouch = 104,
    };

    /// <summary>Returns a smaller style for several buttons side by side.</summary>
    private static ControlStyle Small(ControlStyle button) => button with
    {
        Face = button.Face with { Radius = 36, Lip = 8, Press = 5 },
        DisabledFace = button.DisabledFace! with { Radius = 36, Lip = 8, Press = 5 },
        Text = button.Text! with { Size = 44 },
        DisabledText = button.DisabledText! with { Size = 44 },
        Height = 104,
        IconSize = 52,
        Padding = new Insets(20, 0, 20, 0),
    };

    /// <summary>Returns a round style for a single picture.</summary>
    private static ControlStyle Round(ControlStyle button, float size) => button with
    {
        Face = button.Face with { Radius = size / 2, Lip = 8, Press = 5 },
        DisabledFace = button.DisabledFace! with { Radius = size / 2, Lip = 8, Press = 5 },
        Width = size,
        Height = size,
        Padding = new Insets(0.01f),
    };
}
