/*
 * Lays out the screen templates with sample data in several window sizes and languages and reports
 * what ScreenFaults finds. FaultsOf drives the main test: it shows a template, turns through its
 * pages, resizes the window for each page and also opens the help panels. The other tests use one
 * upright window, for long names in single labels and for squeezed pictures. The content must be
 * open, the texts loaded and the samples switched on before a template is shown, and each screen
 * is destroyed before the next one.
 */
using Shared;

namespace Pallmere.Content.Tests;

/// <summary>Tests every screen with its largest sample data: nothing may be missing, covered or cut off.</summary>
public sealed class ScreenFitTests : IDisposable
{
    private static readonly (int Width, int Height)[] Windows =
        [(1280, 720), (2560, 1080), (1024, 768), (960, 1080), (720, 1280), (400, 300)];

    /// <summary>The accepted faults, each identified by a part of its message and with the reason.</summary>
    private static readonly Dictionary<string, string> Allowed = new()
    {
        ["Box/Bubbles[]/"] = "They stand over the ferry's crates, wherever those are.",
        ["EndlessSaleScreenView: Row/Column/Split/Box/Column/BoxViews[]"] = "The next parcels wait below the edge of the conveyor.",
        ["OccupiedRoot/InfoButton"] = "It hangs on the corner of its tile.",
        ["CRMInterstitialView: DialogPanel/ActionButton overlaps DialogPanel/CloseButton"] = "The picture is one large button, with its cross on the corner.",
        ["OpenAnimation/Box/PercentText"] = "It hangs on the edge of its helper's slot.",
        ["/OfferTimer/TimeLeftText overlaps"] = "An offer has a timer or a banner.",
        ["ChatMessagesScrollView/EmptyHint"] = "It is there while there are no messages.",
        ["Stages[]/Button overlaps"] = "Only the empty corners of the isles' places touch.",
        ["GfxDebugScreen: "] = "Developers see it over everything.",
    };

    /// <summary>
    /// The switch for samples is static, so it would stay on for later tests.
    /// </summary>
    public void Dispose()
    {
        UiTemplates.ShowsSamples = false;
        GameHost.Clear();
    }

    [Fact]
    public void All_screens_fit_all_windows_in_both_languages()
    {
        TemplatePicture.OpenContent();
        UiTemplates.ShowsSamples = true;
        var faults = new List<string>();
        foreach (var language in new[] { Locale.en_DK, Locale.de_DE })
        {
            TemplatePicture.LoadTexts(language);
            // FaultsOf leaves its bracket open and the language closes it, as in "Name: A overlaps
            // B (400 x 300, page 1, de_DE)". Allowed is matched before the language is added, so
            // an entry can name a template, a path or a window but not a language.
            foreach (var template in UiTemplates.All.Where(static template => template.IsScreen))
                faults.AddRange(FaultsOf(template).Where(static fault => !Allowed.Keys.Any(fault.Contains)).Select(fault => $"{fault}, {language})"));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory, InlineData(Locale.en_DK), InlineData(Locale.de_DE)]
    public void The_names_of_goals_buildings_and_places_have_room_in_an_upright_window(Locale language)
    {
        TemplatePicture.OpenContent();
        TemplatePicture.LoadTexts(language);
        UiTemplates.ShowsSamples = true;
        CanvasPicture.Resize(720, 1280);
        var texts = Texts.Read(language).DataItems.Dictionary;
        Assert.Empty(Cut<ConditionItemView>(nameof(QuestDetailsView), "ResourceName", ".goal"));
        Assert.Empty(Cut<StageChallengeItem>(nameof(StageChallengeMainScreen), "Title", "Challenge.name"));
        Assert.Empty(Cut<BuildingMenuItemView>("BuildCard", "BuildingName", ".name", from: "Deco_"));
        Assert.Empty(Cut<StageMilestoneItem>(nameof(StageMilestonesMainScreen), "Title", ".goal"));
        // The map's texts that end with a dot are its answers to a click.
        Assert.Empty(Cut<WorldMapLocationView>(nameof(WorldMapScreenView), "StageName", "ChapterMaps.").Where(static text => !text.EndsWith('.')));

        // Puts each matching text into one label of the first row of that type and returns those
        // that don't fit. A text matches if its key starts with "from" and contains "keys"; an
        // empty "from" accepts any start.
        List<string> Cut<TRow>(string view, string label, string keys, string from = "") where TRow : Component
        {
            var screen = TemplatePicture.Show(UiTemplates.Find(view)!);
            var name = screen.GetInChildren<TRow>()!.SceneObject.GetAllInChildren<Label>().First(child => child.SceneObject.Name == label);
            // If a text differs for women and men, both versions are tested.
            var names = texts.Where(text => text.Key.StartsWith(from, StringComparison.Ordinal) && text.Key.Contains(keys, StringComparison.Ordinal))
                .SelectMany(static text => text.Value.Values[0].Split('<', '>')).Distinct().ToList();
            // A renamed key would otherwise leave nothing to test, and the check would pass.
            Assert.NotEmpty(names);
            var cut = names.FindAll(text =>
            {
                name.Text = text;
                // The room is measured on the current layout, so it must be rebuilt after each
                // change of the text.
                LayoutQueue.RebuildNow((Rectangle)screen.Transform);
                return name.LacksRoom();
            });
            // FindAll has already measured every text by now, so the screen is no longer needed.
            screen.DestroyNow();
            return cut;
        }
    }

    [Fact]
    public void No_picture_shrinks_to_a_stamp_in_an_upright_window()
    {
        TemplatePicture.OpenContent();
        TemplatePicture.LoadTexts(Locale.de_DE);
        UiTemplates.ShowsSamples = true;
        CanvasPicture.Resize(720, 1280);
        var stamps = new List<string>();
        foreach (var template in UiTemplates.All.Where(static template => template.IsScreen))
        {
            var screen = TemplatePicture.Show(template);
            // Squeezed is evaluated lazily, and AddRange runs it to the end while the screen still
            // exists. A picture that wants a height of 300 is reported at 99 but not at 100.
            stamps.AddRange(ScreenFaults.Squeezed(screen).Select(picture => $"{template.Name}: {picture}"));
            screen.DestroyNow();
        }

        Assert.True(stamps.Count == 0, string.Join('\n', stamps));
    }

    /// <summary>
    /// Runs lazily, so the caller must read it to the end for the screen to be destroyed.
    /// </summary>
    private static IEnumerable<string> FaultsOf(UiTemplate template)
    {
        CanvasPicture.Resize(1280, 720);
        var screen = TemplatePicture.Show(template);
        // TurnTo both shows the page and says whether there was one. It returns true for page 0,
        // so a screen without pages is checked once.
        for (var page = 0; TurnTo(screen, page); page++)
        {
            foreach (var (width, height) in Windows)
            {
                CanvasPicture.Resize(width, height);
                // The snapping rows are updated by hand after the resize, and the layout is
                // rebuilt after that, so the faults are sought in the final positions.
                screen.GetAllInChildren<ScrollRectSnap>().ForEach(static row => row.Update());
                LayoutQueue.RebuildNow((Rectangle)screen.Transform);
                // ScreenFaults.In has built its whole list before the first help panel opens, so
                // an open panel can't cause faults in the screen itself.
                foreach (var fault in ScreenFaults.In(screen).Concat(screen.GetAllInChildren<HelpPanelComponent>().SelectMany(FaultsOf)))
                    yield return $"{template.Name}: {fault} ({width} x {height}, page {page + 1}";
            }
        }

        screen.DestroyNow();
    }

    private static IEnumerable<string> FaultsOf(HelpPanelComponent help)
    {
        help.Show();
        LayoutQueue.RebuildNow(help.HelpPanel);
        foreach (var fault in ScreenFaults.In(help.HelpPanel.SceneObject))
            yield return $"{help.SceneObject.Name}/{fault}";
        // Hidden again so that it doesn't cover anything when the next window size is checked.
        help.Hide();
    }

    /// <summary>
    /// Shows the next of several elements that share a field, such as "Pages[]", if the file only shows one of them. It returns false after
    /// the last one.
    /// </summary>
    private static bool TurnTo(SceneObject screen, int page)
    {
        var isNew = page == 0;
        var pages = screen.Children.Where(static child => child.Name.StartsWith("Pages[]", StringComparison.Ordinal)).ToList();
        // With three pages, the calls for 0, 1 and 2 each show another one and return true, and
        // the call for 3 returns false.
        isNew |= page < pages.Count;
        // A shorter set stays on its last page while a longer one elsewhere in the screen goes on.
        foreach (var (index, child) in pages.Index())
            child.ActiveSelf = index == Math.Min(page, pages.Count - 1);
        // The operator doesn't short-circuit, so every child is turned even after one has reported
        // a new page.
        foreach (var child in screen.Children)
            isNew |= TurnTo(child, page);
        return isNew;
    }
}
