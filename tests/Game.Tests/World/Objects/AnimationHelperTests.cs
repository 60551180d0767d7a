/*
 * Checks three small animation helpers: the weighted choice of a variant, the forwarding of clip
 * texts and state ends to a receiver, and the choice of a coat by number.
 */
namespace Pallmere.Game.Tests;

public class AnimationHelperTests : UiStage
{
    /// <summary>
    /// Weights 0, 3, 1 add up to 4, which gives shares of 0, 0.75 and 0.25. If the weights are all
    /// zero, the first variant is drawn each time.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 3, 1 }, new[] { 0, 0.75, 0.25 })]
    [InlineData(new[] { 7 }, new[] { 1.0 })]
    [InlineData(new[] { 0, 0 }, new[] { 1.0, 0 })]
    public void Variants_come_as_often_as_their_weights_say(int[] weights, double[] shares)
    {
        var state = new AnimatorStateSetRandomVariant { Probabilities = weights };
        var draws = Enumerable.Range(0, 4000).Select(_ => state.GetVariant()).ToList();

        Assert.All(shares.Index(), share => Assert.Equal(share.Item, draws.Count(draw => draw == share.Index) / 4000.0, 0.03));
    }

    [Fact]
    public void A_receiver_hears_the_texts_of_a_clip_and_then_the_end_of_its_state()
    {
        var heard = new List<string>();
        Root.Add<AnimationEventReceiver>().AnimationEvent += heard.Add;
        // The event that carries an AnimatorEventDefinition is not passed on as text, so "Hand" is
        // missing from what is heard.
        var clip = new AnimationClip { Length = 1, Events = [new(0.2f, "Hand", new AnimatorEventDefinition()), new(0.5f, "lid")] };

        Root.Add(new Animator { States = [new() { Name = "Open", Clip = clip,
            Behaviours = [new AnimatorStatePublisher { Identifier = "open" }] }] }).Advance(1);

        Assert.Equal(["lid", "open"], heard);
    }

    [Fact]
    public void Coat_patterns_repeat()
    {
        Material[] coats = [new(), new(), new()];
        var body = new SceneObject("Body", Root).Add<SkinnedMeshRenderer>();

        // Index 5 wraps around the three patterns: 5 % 3 = 2.
        Root.Add(new AnimalPatternSwitcher { Patterns = coats }).ApplyPattern(5);

        Assert.Same(coats[2], body.Material);
    }
}
