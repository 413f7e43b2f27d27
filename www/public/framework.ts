// Published whole and once: the products' bundles are built against this copy.
import * as Vue from 'vue'

Object.assign(window, { Vue })
