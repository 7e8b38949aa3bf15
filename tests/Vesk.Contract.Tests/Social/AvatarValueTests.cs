/*
 * Checks that HeadModel, BodyTex, SpikeTex and GloveTex read what FaceModel, TopsTex, ShoesTex and
 * HandTex store.
 */
namespace Vesk.Contract.Tests.Social;

public class AvatarValueTests
{
    [Fact]
    public void Second_names_stand_for_the_stored_members()
    {
        var avatar = new AvatarValue { FaceModel = "face", TopsTex = "tops", ShoesTex = "shoes", HandTex = "hand" };

        Assert.Equal(
            ("face", "tops", "shoes", "hand"),
            (avatar.HeadModel, avatar.BodyTex, avatar.SpikeTex, avatar.GloveTex));
    }
}
