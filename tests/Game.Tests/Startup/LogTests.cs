/*
 * Starts the real program and checks from inside it that the logger settings have an entry for
 * each name in the enums marked as logger tags. Only assemblies loaded by then are searched, and
 * test assemblies are left out.
 */
using Pallmere.Desktop;

namespace Pallmere.Game.Tests.Startup;

public sealed class LogTests
{
    [Fact]
    public void Every_tag_of_the_games_code_has_labels()
    {
        Robot.Play(Program.Main, Script);

        static IEnumerator Script(Robot robot)
        {
            var tags = AppDomain.CurrentDomain.GetAssemblies()
                .Where(assembly => assembly.GetName().Name!.StartsWith("Pallmere") && !assembly.GetName().Name!.Contains("Tests"))
                .SelectMany(assembly => assembly.GetTypes())
                .Where(type => type.IsDefined(typeof(LoggerTagAttribute), false))
                .SelectMany(Enum.GetNames);
            Assert.Empty(tags.Except(LoggerSettings.Instance.CachedTagSettings.Keys));
            // Makes the method an iterator, as a robot script must be; the check needs no further
            // frame.
            yield break;
        }
    }
}
