/*
 * Checks the weather as the player sees it, through the sky colour that the shaders receive and
 * the objects attached to named slots. The first script follows a stage's weather through a blend,
 * a change of visibility and a journey away and back. The second replaces a running blend and then
 * restores the stage's own weather. Sky and AttachmentOf read the current state at each call, so
 * the waits before them decide what they see.
 */
using Pallmere.Content.World;
using Pallmere.Design;

namespace Pallmere.Play.Tests;

public class WeatherTests
{
    /// <summary>
    /// Only the red part of the zenith colour is read. The weathers compared must therefore differ
    /// in red.
    /// </summary>
    private static float Sky => ShaderGlobals.Values.Get(GlobalShaderUtils.ZenithColorPropId).X;

    private static SceneObject? Flurry => AttachmentOf("Around the view");

    [Fact]
    public void A_stage_has_its_weather_at_once_and_a_change_blends_and_is_remembered()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var evening = Weathers.WarmEvening.ZenithColor.R;
            var frost = Weathers.Frost.ZenithColor.R;
            Assert.Equal((evening, null), (Sky, Flurry));
            player.Arrange(game => game.WeatherLogic.SetWeatherConditionOfCurrentStage(NewKeys.Frost));
            yield return player.Wait(Weathers.Frost.BlendDuration / 2);
            // The share of the blend that is done, 0 at evening and 1 at frost. Half the duration
            // should give about 0.5, and the range leaves room for frame times. It holds whichever
            // colour is redder, since both differences change sign together.
            Assert.InRange((Sky - evening) / (frost - evening), 0.3f, 0.8f);
            yield return player.Wait(Weathers.Frost.BlendDuration);
            Assert.Equal((frost, "Snow (Weather Attachment)"), (Sky, Flurry?.Name));
            Assert.Equal("Scarf (Weather Attachment)", AttachmentOf("Around the neck")?.Name);
            yield return player.Picture("weather-frost");

            player.Services.WeatherEffectsService.SetParticleSystemVisibility(false);
            Assert.Null(Flurry);
            player.Services.WeatherEffectsService.SetParticleSystemVisibility(true);
            Assert.NotNull(Flurry);

            yield return player.Travel(EntityIdConstants.StageC1S1);
            Assert.Equal(Weathers.SpringMorning.ZenithColor.R, Sky);
            yield return player.Wait(2);
            yield return player.Picture("weather-spring");
            yield return player.Travel(EntityIdConstants.HomeStage);
            // There is no wait after the journey, so the remembered frost must be set at once and
            // not blended in.
            Assert.Equal(frost, Sky);
        }
    }

    [Fact]
    public void A_new_weather_ends_the_blend_before_it_and_restoring_returns_to_the_stages_own()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var weather = player.Services.WeatherEffectsService;
            weather.SetActiveWeatherCondition(NewKeys.Noon, blendDuration: 30);
            yield return player.Wait(1);
            weather.SetActiveWeatherCondition(NewKeys.Dusk, blendDuration: 0);
            // The blend to noon would still have most of its 30 seconds to run. If it went on, it
            // would shift the colour during this wait.
            yield return player.Wait(2);
            Assert.Equal(Weathers.Dusk.ZenithColor.R, Sky);
            yield return player.Picture("weather-dusk");

            player.Services.MessageHub.Publish(new WeatherEffectsService.RestoreWeatherConditionEvent());
            yield return player.Wait(0.2f);
            Assert.Equal((Key.Sun, Weathers.WarmEvening.ZenithColor.R), (weather.GetActiveWeatherCondition(), Sky));
        }
    }

    /// <summary>
    /// Null means that the slot is empty. A slot that doesn't exist makes First throw instead.
    /// </summary>
    private static SceneObject? AttachmentOf(string slot) =>
        LoadedScenes.FindAll<WeatherAttachmentSlot>().First(found => found.SlotKey.Name == slot).Attachment;
}
