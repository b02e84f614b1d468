/*
 * Checks how ArtStore leads the names used in code to pictures and figures, what it hands out for
 * a name it does not know, and what it can tell without a graphics device. These tests share one
 * store, so a page loaded by one stays loaded for the others. The last test works on CellGrid
 * alone, which gives out places on a sheet and takes them back.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The built art as the game finds it, without a window.</summary>
public class ArtStoreTests
{
    static readonly ArtStore store = ArtStore.Shared;

    [Theory]
    [InlineData("Images/UI/btn_blue", "ui/btn_blue")]
    [InlineData("images/ui/star_active", "ui/star_on")]
    [InlineData("Images/Characters/Heroes/HeroIcon/Knight", "characters/Knight")]
    [InlineData("Images/UI/Relic/RelicIcon/Mask/relic_priest_mask", "icons/relics/priest_mask")]
    [InlineData("Images/Dunmere/Element/ic_element_3", "effects/sun_flower")]
    [InlineData("Prefabs/Gameplay/Characters/Enemy/EnemyBullet/e_bullet_flower1", "characters/shots/e_bullet_flower1")]
    [InlineData("Images/UI/nothing", null)]
    public void Names_of_the_code_lead_to_drawings(string name, string? drawing) => Assert.Equal(drawing, store.Find(name)?.Name);

    /// <summary>
    /// The bare name "bat" leads to the pet, so the effect of that name is reached only with its
    /// folder. A name that belongs to a picture finds no figure.
    /// </summary>
    [Theory]
    [InlineData("Knight", "characters/Knight")]
    [InlineData("bat", "pets/bat")]
    [InlineData("effects/bat", "effects/bat")]
    [InlineData("Prefabs/GamePlay/Characters/Enemy/ORC1", "characters/orc1")]
    [InlineData("Prefabs/GamePlay/Characters/Heroes/Knight/Skin_Knight_Gold", "characters/Skin_Knight_Gold")]
    [InlineData("Images/UI/btn_blue", null)]
    public void Names_of_the_code_lead_to_figures(string name, string? figure) => Assert.Equal(figure, store.FindFigure(name)?.Name);

    [Fact]
    public void What_is_missing_has_a_stand_in_that_can_be_used_like_the_rest()
    {
        Assert.True(store.Get("no such picture").Size.X > 0);
        var nobody = new Skeleton(store.GetFigure("nobody"));
        nobody.Play(0, "run", loops: true);
        nobody.Advance(1);
        Assert.Equal(Vector2.Zero, nobody.PointOf("fire"));
    }

    [Fact]
    public void Sizes_and_lands_are_known_without_a_window()
    {
        Picture button = store.Get("ui/btn_blue");
        Assert.Equal((new Vector2(160, 72), new Edges(32, 28, 32, 31)), (button.Size, button.Slices));
        // Size and slices are already known here, so they cannot have come from a texture.
        Assert.Null(button.Texture);
        foreach (MapTheme map in store.Maps)
        {
            store.LoadNow(map.Page);
            Assert.All(map.Layers, layer => Assert.Equal(1600, store.Find(layer.Picture)?.Size.X));
        }
    }

    [Fact]
    public void No_two_pages_get_the_same_place_on_a_sheet()
    {
        var grid = new CellGrid(columns: 8, rows: 4, side: 64);
        var dice = new Random(5);
        var taken = new List<Rectangle>();
        for (int i = 0; i < 500; i++)
        {
            // Sides run from 1 to 199, so a place needs at most four cells of 64 each way and fits
            // an empty grid.
            if (grid.Take(dice.Next(1, 200), dice.Next(1, 200)) is { } place)
            {
                Assert.DoesNotContain(taken, other => other.Intersects(place));
                Assert.True(new Rectangle(0, 0, grid.Width, grid.Height).Contains(place));
                taken.Add(place);
            }
            else
            {
                // A refusal is only right while something is taken. The oldest place is then freed
                // to make room.
                Assert.NotEmpty(taken);
                grid.Free(taken[0]);
                taken.RemoveAt(0);
            }
        }
        foreach (Rectangle place in taken) grid.Free(place);
        // The whole sheet fits only if every cell was given back.
        Assert.NotNull(grid.Take(grid.Width, grid.Height));
    }
}
