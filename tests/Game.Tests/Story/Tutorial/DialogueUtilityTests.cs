/*
 * Checks how DialogueUtility.ProcessInputString splits a dialog line into display text, handed
 * back through the out parameter, and a list of timed commands. The second test swaps the current
 * culture while it parses a number.
 */
using System.Globalization;
using static Pallmere.Game.Story.DialogueCommandType;

namespace Pallmere.Game.Tests;

public sealed class DialogueUtilityTests
{
    [Fact]
    public void Tags_become_commands_at_visible_letters_and_the_labels_own_tags_stay()
    {
        // Positions count visible letters only: C is 2 and E is 4, and the bold tags add nothing.
        // The pause leads the list although its tag comes after the speed tag.
        var commands = DialogueUtility.ProcessInputString("<sp:fast>A<b>B</b><p:tiny><anim:Wave>CD</anim>E", out var text);

        Assert.Equal("A<b>B</b>CDE", text);
        Assert.Equal(
            [new(2, Pause, 0.1f), new(0, TextSpeedChange, 150), new(2, AnimStart, TextAnimValue: TextAnimationType.Wave), new(4, AnimEnd)],
                commands);
    }

    [Fact]
    public void A_speed_is_read_alike_in_every_culture()
    {
        var usual = CultureInfo.CurrentCulture;
        var commas = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        commas.NumberFormat.NumberDecimalSeparator = ",";
        commas.NumberFormat.NumberGroupSeparator = ".";
        // With the point as group separator, a parse that follows the current culture would read
        // 2.5 as 25.
        CultureInfo.CurrentCulture = commas;
        var commands = DialogueUtility.ProcessInputString("<sp:2.5>Hi", out _);
        CultureInfo.CurrentCulture = usual;

        Assert.Equal(2.5f, Assert.Single(commands).FloatValue);
    }
}
