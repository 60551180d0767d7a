/*
 * Checks small rules of the design data: highlight sizes, stage paths and outdated selectors.
 */
using Modules.ZoneSimulation;
using Modules.ZoneSimulation.Data;

namespace Pallmere.Shared.Tests.Design;

public class ViewDesignTests
{
    [Fact]
    public void A_highlight_is_as_wide_as_deep()
    {
        var design = new ViewGameDesignDataContainer { HighlightConfigs =
            [new() { ZoneType = (Key)7, Height = 2, Radius = 3 }] };
        // The radius serves for both X and Z, the height for Y. A zone type without a
        // configuration throws instead of giving a default size.
        Assert.Equal(new ZoneVector3(3, 2, 3), design.GetHighlightSize((Key)7));
        Assert.Throws<ZoneSimulationException>(() => design.GetHighlight((Key)8));
    }

    [Fact]
    public void Stages_have_folders_and_files_of_their_own()
    {
        Assert.Equal("Assets/Content/GameScenes/Stages/S1/S1_Meta.asset", SharedDataPath.GetStageMetaDataFilePath("S1"));
        Assert.Equal("Assets/Content/GameScenes/Stages/S1/Quests", SharedDataPath.GetStageQuestFolder<StoryQuestData>("S1"));
    }

    [Fact]
    public void An_older_record_with_an_unknown_name_selects_nothing()
    {
        // A name that no longer exists must give the default selection and not throw, so that
        // older records still load.
        Assert.Equal(default, new AssetCategorySelectorDeprecated("Gone").GetSelection());
        Assert.Equal(default, new ZoneTypeNameGroupSelectorDeprecated("Gone").GetSelection());
    }

    /// <summary>
    /// Serves only as a type argument; the expected folder does not contain its name.
    /// </summary>
    private sealed class StoryQuestData;
}
