/*
 * Checks that camera views pasted as text are read in fours and copied out again with gaps filled.
 */
namespace Pallmere.Game.Tests;

public sealed class CameraSlotsTests : ServiceStage
{
    /// <summary>
    /// Three numbers make no whole view and leave the default 7s. In the last row the unusable
    /// values, among them 1e99, which is too large for a float, become 0, and the ninth number is
    /// dropped.
    /// </summary>
    [Theory]
    [InlineData("", "7;7;7;7;7;7;7;7")]
    [InlineData("1;2;3", "7;7;7;7;7;7;7;7")]
    [InlineData("1.5;-2;3e1;4", "1.5;-2;30;4;7;7;7;7")]
    [InlineData("1;2;3;4;NaN;Infinity;x;1e99;9", "1;2;3;4;0;0;0;0")]
    public void Only_whole_views_and_finite_numbers_are_taken_from_the_clipboard(string pasted, string copied)
    {
        CameraSlots.Import(pasted);
        Assert.Equal(copied, CameraSlots.Export(2, otherwise: new Vector4(7)));
    }
}
