/*
 * Looks up the logger settings for one tag from each of five enums and checks that they carry a
 * matching label.
 */
namespace Pallmere.Play.Tests;

public sealed class LogTests
{
    [Fact]
    public void Tags_of_every_layer_have_labels()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            Enum[] tags =
            [
                CoreLogger.LoggerCoreLogger.CoreLogger_General,
                CoreLoggerMessageBus.MessageBus_General,
                PallmereClientLoggerCategory.PallmereClient_Network,
                EngineRedirectCategory.Engine_Debug,
                NetworkLoggerEnum.Network_Http,
            ];
            Assert.All(tags, tag =>
            {
                var settings = LoggerSettings.Instance.SettingsOf(tag);
                // Category and tag joined by an underscore must give the enum member's name:
                // CoreLogger and General make CoreLogger_General.
                Assert.Equal(tag.ToString(), $"{settings.CategoryName}_{settings.TagName}");
            });
            yield break;
        }
    }
}
