/*
 * Reads the embedded design documents and checks that they are there and fit together with the
 * texts. One test goes through the document names built from the GameDesign values and the stages,
 * and the other follows the quests that aren't hidden to their names and goals in each of two
 * languages.
 */
using Generated;
using Pallmere.Content.Startup;
using Pallmere.Content.Ui;
using Pallmere.Design;
using Pallmere.Shared.Json;

namespace Pallmere.Content.Tests;

public sealed class DesignDocumentsTests
{
    [Fact]
    public void Every_document_of_every_stage_is_embedded()
    {
        // Ensures that the list of stages isn't empty, since the stage documents below would then
        // be skipped without a failure.
        Assert.Contains(EntityIdConstants.HomeStage, DesignDocuments.Stages);
        // None names no document and is left out. Only the opening brace is checked, so this
        // proves that a document is found, not that it can be parsed.
        Assert.All(
            Enum.GetValues<GameDesign>().Except([GameDesign.None]).Select(DocumentNames.Of)
                .Concat(DesignDocuments.Stages.Select(DocumentNames.OfStageConfig))
                .Concat(DesignDocuments.Stages.Select(DocumentNames.OfStageState)),
            name => Assert.StartsWith("{", DesignDocuments.Read(name).Text));
    }

    [Theory]
    [InlineData(Locale.en_DK)]
    [InlineData(Locale.de_DE)]
    public void Quests_find_their_texts_by_number(Locale language)
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        var quests = PallmereJsonConvert.DeserializeObject<ZonePlayerConfig>(
            DesignDocuments.Read(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig)).Text,
            PallmereJsonConvert.JsonParserType.Generated)!.ZoneQuestsConfig;
        // Hidden quests may lack texts, so only the ids with a false value are kept, and the goals
        // are filtered by the same list.
        var shown = quests.IsHidden.FindAll(quest => !quest.Value).ConvertAll(quest => quest.QuestId);
        var texts = Texts.Read(language);

        Assert.NotEmpty(shown);
        Assert.All(shown, quest => Assert.True(texts.ContainsKey(ZoneQuestMetaDataLogic.QuestNameLocaKey(quest))));
        Assert.All(quests.AllConditions.Where(goal => shown.Contains(goal.QuestEntityId)), goal =>
            Assert.True(texts.ContainsKey(ZoneQuestMetaDataLogic.ConditionDescriptionLocaKey(goal.QuestEntityId, goal.QuestConditionId))));

        // A misspelt quest name would not have been replaced with a numbered key.
        Assert.DoesNotContain(texts.DataItems.Dictionary.Keys, key => key.Split('.') is ["Quests", _, _, _]);
    }
}
