"""Writes all tables of the battles and the texts they use."""
import arms
import campaign
import foes
import goals
import modes
import motion
import places
import small
from table import read, texts


def main():
    motion.build()
    arms.build()
    small.build()
    places.build()
    goals.build()
    steady, timed, battles = campaign.build()
    event = modes.build(steady)
    campaign.finish(steady, timed, battles)
    foes.build(campaign.BOSSES)
    modes.event_zombies(event, read("Config/Zombie/ConfigZombie"))
    texts.write()


if __name__ == "__main__":
    main()
